/*
 * Provides the box in which the debug info screens show a value, and the remark that goes below
 * it. A press puts the value on the clipboard and then dispatches a success toast.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { setClipboardText } from '../../../../platform/clipboard';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { addToast } from '../../../design/toast/toastrState';
import { t } from '../../../localisation/i18n';
import { useAppDispatch } from '../../../shell/store/hooks';

interface CopyBoxProps {
  /**
   * Shown and copied without change, so a caller with a secret has to mask it first, as the token
   * screens do.
   */
  value: string;
  /** On one line, of which the end is shown. */
  isShort?: boolean;
  /**
   * Applied after the box's own style, so it overrides it where both set a property.
   */
  style?: StyleProp<ViewStyle>;
}

/** A value that a press copies as it is shown. */
export function CopyBox({ value, isShort, style: ownStyle }: CopyBoxProps) {
  const { style } = useAppDesign(createStyle);
  const dispatch = useAppDispatch();
  const copy = () => {
    // Takes the whole value, even where isShort cuts the start off on screen.
    setClipboardText(value);
    dispatch(addToast({ title: t('debug.debugScreenCopySuccess'), toastrType: 'SUCCESS' }));
  };
  return (
    <Text
      ellipsizeMode="head"
      numberOfLines={isShort ? 1 : undefined}
      selectable
      style={[style.value, ownStyle]}
      onPress={copy}
    >
      {value}
    </Text>
  );
}

export function CopyRemark() {
  const { style } = useAppDesign(createStyle);
  return <Text style={style.remark}>{` ${t('debug.debugScreenRemark')} `}</Text>;
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    value: {
      ...typography.sizeAndSpacing.body.B3,
      width: '100%',
      padding: 10,
      backgroundColor: '#E6E7E8',
      color: colors.static.black,
      textAlign: 'center',
    },
    remark: {
      ...typography.sizeAndSpacing.body.B4,
      marginTop: spacing.m,
      textAlign: 'center',
      color: colors.typographyAndIcon.P1,
    },
  });
