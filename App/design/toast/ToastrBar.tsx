import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { t } from '../../localisation/i18n';
import { spacing } from '../kit';
import { ToastrMessage } from './ToastrMessage';
import {
  currentMessageSelector,
  networkToastStateSelector,
  quitAppToastStateSelector,
  updateCurrentMessage,
  updateNetworkToastState,
  updateQuitAppToastState,
} from './toastrState';

/** The toast area of a screen, placed last in its layout. */
export function ToastrBar({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  const dispatch = useDispatch();
  const current = useSelector(currentMessageSelector);
  const networkToastState = useSelector(networkToastStateSelector);
  const quitAppToastState = useSelector(quitAppToastStateSelector);
  const { bottom } = useSafeAreaInsets();
  const { cta, title, toastrType } = current.message;

  return (
    <View style={[style.bar, { bottom }, containerStyle]}>
      <ToastrMessage
        message={t('networkIssue')}
        displayState={networkToastState}
        toastrStyle="NORMAL"
        animatedCallback={(displayState) => dispatch(updateNetworkToastState(displayState))}
      />
      <ToastrMessage
        message={title}
        cta={cta}
        displayState={current.displayState}
        toastrStyle={toastrType === 'ERROR' ? 'NORMAL' : 'HIGHLIGHT'}
        animatedCallback={(displayState) => dispatch(updateCurrentMessage({ ...current, displayState }))}
      />
      <ToastrMessage
        message={t('tapBackAgainToQuitApp')}
        displayState={quitAppToastState}
        toastrStyle="HIGHLIGHT"
        animatedCallback={(displayState) => dispatch(updateQuitAppToastState(displayState))}
      />
    </View>
  );
}

const style = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    justifyContent: 'flex-end',
    paddingHorizontal: spacing.s,
    pointerEvents: 'box-none',
  },
});
