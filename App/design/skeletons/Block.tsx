import { View, type ViewStyle } from 'react-native';
import { StyleFactory } from '../theme/StyleFactory';
import { useThemeStyle } from '../theme/useThemeStyle';

const blockStyle = StyleFactory.createStyle(({ colors }) => ({
  plain: { backgroundColor: colors.skeletonColor },
  faint: { backgroundColor: colors.channelIconSkeletonColor },
}));

type BlockProps = { tone?: 'plain' | 'faint' } & Pick<
  ViewStyle,
  | 'alignSelf'
  | 'aspectRatio'
  | 'borderRadius'
  | 'height'
  | 'marginBottom'
  | 'marginHorizontal'
  | 'marginLeft'
  | 'marginRight'
  | 'marginTop'
  | 'width'
>;

/** A filled rectangle in place of a text or a picture; without a width it is as wide as its parent. */
export function Block({ tone = 'plain', ...shape }: BlockProps) {
  const style = useThemeStyle(blockStyle);
  return <View style={[style[tone], shape]} />;
}
