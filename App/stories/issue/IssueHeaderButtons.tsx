/*
 * Lays out the home button and, when there is an address, the share button in one row. Sharing is
 * tied to the issue page category and the click action, while the caller supplies the remaining
 * event fields. Through the ref a caller can also start a share without a press.
 */
import type { Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { HomeButton } from '../../article/headerButtons/HomeButton';
import { headerIconStyles } from '../../design/header/headerIconStyles';
import { useAppDesign } from '../../design/kit';
import { ShareButton, type ShareButtonRef } from '../../design/widgets/ShareButton';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

interface IssueHeaderButtonsProps {
  /** The address to share; nothing is offered without one. */
  url?: string;
  message: string;
  gaMessage: Record<string, unknown>;
  needAddUtmTracking?: boolean;
  onPressHome?: () => void;
  /**
   * Goes to the share button, so the ref stays empty as long as url is undefined; callers must
   * allow for that.
   */
  shareButton?: Ref<ShareButtonRef>;
}

/** The way home and the sharing of an issue, at the right of a header. */
export function IssueHeaderButtons({
  url,
  message,
  gaMessage,
  needAddUtmTracking,
  onPressHome,
  shareButton,
}: IssueHeaderButtonsProps) {
  // Takes the name icons because style already means the fixed styles at the end of the module.
  const { style: icons } = useAppDesign(headerIconStyles);
  return (
    <View style={style.row}>
      <HomeButton onPress={onPressHome} />
      {url !== undefined && (
        <ShareButton
          ref={shareButton}
          url={url}
          message={message}
          image={<Image source={Images.icoBtnShare} style={icons.rightIcon} />}
          style={style.share}
          needAddUtmTracking={needAddUtmTracking}
          gaCategory={EVT_CATEGORY.ISSUE_PAGE}
          gaAction={EVT_ACTION.CLICK}
          gaMessage={gaMessage}
          testPropsId={t('share')}
        />
      )}
    </View>
  );
}

/**
 * Holds plain measures that don't depend on the theme, so it is created once.
 */
const style = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  share: { marginRight: 16 },
});
