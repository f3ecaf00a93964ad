import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';

/** An inset line between two rows, on their own ground. */
export function RowSeparator() {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.ground}>
      <View style={style.line} />
    </View>
  );
}

/** The ground of the profile's rows, which stand out from their screen. */
export const rowGround = ({ theme: { colors, colorScheme } }: AppDesign) => ({
  backgroundColor: colors.background[colorScheme === 'dark' ? 'L3' : 'L2'],
});

const createStyle = (design: AppDesign) =>
  StyleSheet.create({
    ground: { ...rowGround(design), paddingHorizontal: design.spacing.m },
    line: { height: design.stroke.s, backgroundColor: design.theme.colors.stroke.S1 },
  });
