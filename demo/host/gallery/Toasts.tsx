import { useDispatch } from 'react-redux';
import {
  addToast,
  DisplayState,
  updateNetworkToastState,
  updateQuitAppToastState,
} from '../../../App/design/toast/toastrState';
import { RoundedButton } from '../../../App/design/widgets/RoundedButton';
import { t } from '../../../App/localisation/i18n';
import { Section } from './Section';

export function Toasts() {
  const dispatch = useDispatch();
  const undo = {
    buttonText: '還原',
    callback: () => dispatch(addToast({ title: '已還原', toastrType: 'SUCCESS' })),
  };
  return (
    <Section padded title="提示訊息">
      <RoundedButton
        title="成功"
        onPress={() => dispatch(addToast({ title: t('bookmarked'), toastrType: 'SUCCESS' }))}
      />
      <RoundedButton
        title="錯誤"
        onPress={() => dispatch(addToast({ title: t('errorHappenRetry'), toastrType: 'ERROR' }))}
      />
      <RoundedButton
        title="附按鈕"
        onPress={() => dispatch(addToast({ title: '已刪除 3 篇文章', toastrType: 'SUCCESS', cta: undo }))}
      />
      <RoundedButton title="離線" onPress={() => dispatch(updateNetworkToastState(DisplayState.In))} />
      <RoundedButton title="恢復連線" onPress={() => dispatch(updateNetworkToastState(DisplayState.Out))} />
      <RoundedButton title="離開" onPress={() => dispatch(updateQuitAppToastState(DisplayState.In))} />
    </Section>
  );
}
