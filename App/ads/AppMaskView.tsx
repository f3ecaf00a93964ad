/*
 * Lays a black view over the window, below the top inset, while it is switched on. The owner of
 * the ref switches it with show and hide; nothing is drawn until the first show.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type AppDesign, useAppDesign } from '../design/kit';
import type { AppMaskHandle } from './appMask';

export function AppMaskView({ ref }: { ref?: Ref<AppMaskHandle> }) {
  const [isShown, setIsShown] = useState(false);
  const { style } = useAppDesign(createStyle);
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  // The state setter never changes, so one handle can serve for the component's whole life.
  useImperativeHandle(ref, () => ({ show: () => setIsShown(true), hide: () => setIsShown(false) }), []);
  return isShown ? <View style={[style.mask, { top, width, height }]} testID="app-mask" /> : null;
}

const createStyle = ({ theme }: AppDesign) => ({
  mask: { position: 'absolute', backgroundColor: theme.colors.static.black } as const,
});
