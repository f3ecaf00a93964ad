/*
 * Draws one value of a setting as a menu row, with a tick on the right when it is chosen. The tick
 * is also added to the accessibility label, since the image alone says nothing to a screen reader.
 * A disabled row changes its label colour and loses its press handler, but keeps its tick.
 */
import { Image, StyleSheet } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { MenuRow, type MenuRowProps } from '../../design/rows/MenuRow';
import { Images } from '../../Images/images';

interface SettingChoiceRowProps extends Pick<MenuRowProps, 'isDisabled' | 'label' | 'onPressRow'> {
  isTicked: boolean;
}

/** One of several values of a setting; the chosen one has a tick. */
export function SettingChoiceRow({ isDisabled, isTicked, onPressRow, ...row }: SettingChoiceRowProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <MenuRow
      {...row}
      accessibilityLabel={isTicked ? `${row.label} ✓` : row.label}
      isDisabled={isDisabled}
      overrideLabelStyle={isDisabled && style.disabled}
      rightComponent={isTicked ? <Image source={Images.icoTickFilled} style={style.tick} /> : 'none'}
      onPressRow={isDisabled ? undefined : onPressRow}
    />
  );
}

const createStyle = ({ sizing, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    tick: { width: sizing.s, height: sizing.s, tintColor: colors.button.P1 },
    disabled: { color: colors.typographyAndIcon.S2 },
  });
