/*
 * Opens the app's alerts, permission prompt and busy indicator from a row of buttons. Alerts and
 * the indicator go through the Redux store and are drawn by the overlays in `Gallery`, so the
 * buttons need that tree around them. Answers come back through callbacks that set `outcome`,
 * shown in the text at the end.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { useDispatch } from 'react-redux';
import {
  setIsActivityIndicatorShown,
  setIsActivityIndicatorShownWithCustomStyles,
} from '../../../App/design/activityIndicator/overlayActivityIndicatorState';
import { useAppDesign } from '../../../App/design/kit';
import { handleNoPermission, PERMISSION_TYPES } from '../../../App/design/permission/handleNoPermission';
import { openPopUpAlert, type PopUpAlertProps } from '../../../App/design/popUpAlert/popUpAlertState';
import { RoundedButton } from '../../../App/design/widgets/RoundedButton';
import { Images } from '../../../App/Images/images';
import { getReferralAlertPropsByResponseCode } from '../../../App/member/referral/referralPopUps';
import { Section } from './Section';

/**
 * Milliseconds the busy indicator stays up before the timer takes it down.
 */
const WAIT_MS = 1500;

export function Dialogs() {
  const dispatch = useDispatch();
  const { theme, typography } = useAppDesign(() => undefined);
  const [outcome, setOutcome] = useState('尚未選擇');

  // Each handler is wrapped in an object under `func`. These functions travel inside a dispatched
  // action, which the store's serializable check would complain about if `Gallery` left it on.
  const choice: PopUpAlertProps = {
    alertName: 'galleryAlert',
    cancelable: true,
    largeMessage: '全新閱讀體驗',
    message: '為你精選每日重點新聞，隨時隨地掌握香港大小事。',
    negativeText: '稍後再說',
    positiveText: '立即試用',
    onPressNegative: { func: () => setOutcome('稍後再說') },
    onPressPositive: { func: () => setOutcome('立即試用') },
  };
  // Without a description the same action is sent with `undefined`, so both waiting buttons share
  // this path.
  const wait = (description?: string) => {
    dispatch(setIsActivityIndicatorShownWithCustomStyles({ isShown: true, description }));
    // Nothing else in this component hides the indicator, so without the timer it would stay up.
    setTimeout(() => dispatch(setIsActivityIndicatorShown(false)), WAIT_MS);
  };
  // The two permission buttons differ in the requester alone; permission type and `required` are
  // the same for both.
  const askForPhotos = (requester: string) =>
    handleNoPermission({
      permissionType: PERMISSION_TYPES.PHOTO,
      requester,
      required: true,
      // Runs for either requester, so the text tells that the prompt is over but not which button
      // opened it.
      callbackAfterPrompt: () => setOutcome('權限提示完成'),
    });

  return (
    <Section padded title="對話框">
      <RoundedButton title="彈出選擇" onPress={() => dispatch(openPopUpAlert(choice))} />
      <RoundedButton
        title="附插圖"
        onPress={() => dispatch(openPopUpAlert(getReferralAlertPropsByResponseCode(200)))}
      />
      <RoundedButton
        title="大圖片"
        onPress={() =>
          dispatch(
            openPopUpAlert({
              icon: Images.thumbPlaceHolder_l,
              isLargeImage: true,
              message: '新版本加入深色模式、文章朗讀及個人化推薦，閱讀更輕鬆。'.repeat(20),
              positiveText: '知道了',
            }),
          )
        }
      />
      <RoundedButton title="相片權限" onPress={() => askForPhotos('ProfileAvatar')} />
      <RoundedButton title="截圖權限" onPress={() => askForPhotos('ScreenCapturePhoto')} />
      <RoundedButton title="請稍候" onPress={() => wait()} />
      <RoundedButton title="請稍候（附文字）" onPress={() => wait('登入中…')} />
      <Text
        style={{
          ...typography.font.regular,
          ...typography.sizeAndSpacing.body.B3,
          color: theme.colors.typographyAndIcon.S1,
        }}
        testID="outcome"
      >
        {outcome}
      </Text>
    </Section>
  );
}
