/*
 * Draws three independent toasts from the store, stacked at the bottom of the screen: the network
 * notice, the current message and the quit hint. Each gets its display state from the store and
 * reports back when an animation has ended; the dispatch of that report is what moves the toast on
 * to its next state. Several bars can be mounted on the same store.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { t } from '../../localisation/i18n';
import { spacing } from '../kit';
import { ToastrMessage } from './ToastrMessage';
import {
  currentMessageSelector,
  DisplayState,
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
  // A message stays in the store after its toast has gone, so an equal title alone proves nothing
  // and the display state is checked too. Only the prop is overridden: the stored network state is
  // kept, and the notice is drawn again once the message is hidden.
  const networkText = t('networkIssue');
  // A request that failed while the device is offline says the same.
  const isSaidTwice = current.displayState !== DisplayState.Hide && title === networkText;

  return (
    <View style={[style.bar, { bottom }, containerStyle]}>
      <ToastrMessage
        message={networkText}
        displayState={isSaidTwice ? DisplayState.Hide : networkToastState}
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

/**
 * With 'box-none' the bar itself takes no touches, so the screen stays usable around the toasts
 * while their buttons still work.
 */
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
