/*
 * Turns the ticked and disabled states of a choice into the props of a MenuRow. A disabled row
 * passes on no press handler, so MenuRow draws it as a plain View.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '../../Images/images';
import { type AppDesign, useAppDesign } from '../kit';
import { MenuRow, type MenuRowProps } from './MenuRow';

interface ChoiceRowProps extends Pick<MenuRowProps, 'isDisabled' | 'label' | 'onPressRow'> {
  /**
   * Also changes the accessibility label: "Dark" becomes "Dark ✓". That still contains the label,
   * so MenuRow doesn't add the label to the spoken text a second time.
   */
  isTicked: boolean;
}

/** One of several values of a setting; the chosen one has a tick. */
export function ChoiceRow({ isDisabled, isTicked, onPressRow, ...row }: ChoiceRowProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <MenuRow
      {...row}
      accessibilityLabel={isTicked ? `${row.label} ✓` : row.label}
      isDisabled={isDisabled}
      isSelected={isTicked}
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
