/*
 * Frames a group of widgets as a titled card and gives its children a changed design. The title
 * and frame are styled from the surrounding design, while everything inside the card reads the
 * narrowed one.
 */
import { type ReactNode, useContext, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, AppDesignContext, useAppDesign } from '../../../App/design/kit';

/**
 * `Gallery` divides the window by this width to count its columns, and `Selection` derives its
 * text width from it.
 */
export const SECTION_WIDTH = 361;

/** One card of the board; its widgets find a window as wide as the card. */
export function Section({
  title,
  padded,
  children,
}: {
  title: string;
  padded?: boolean;
  children: ReactNode;
}) {
  const { style } = useAppDesign(createStyle);
  const design = useContext(AppDesignContext);
  // Replaces the screen width and keeps the real height. The memo holds the object steady between
  // renders; a new one each time would make all readers of the context render again.
  const cardDesign = useMemo(
    () => ({ ...design, screenSize: { width: SECTION_WIDTH, height: design.screenSize.height } }),
    [design],
  );
  return (
    <View style={style.section} testID={`section-${title}`}>
      <Text allowFontScaling={false} style={style.title}>
        {title}
      </Text>
      <View style={[style.card, padded && style.padded]}>
        <AppDesignContext value={cardDesign}>{children}</AppDesignContext>
      </View>
    </View>
  );
}

/**
 * The frame is an outline because an outline takes no room, so the content keeps the full 361.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    section: { width: SECTION_WIDTH },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B4,
      marginBottom: spacing.xxs,
      marginLeft: spacing.xxs,
      color: colors.typographyAndIcon.S1,
    },
    card: {
      overflow: 'hidden',
      borderRadius: cornerRadius.l,
      outlineWidth: 1,
      outlineStyle: 'solid',
      outlineColor: colors.stroke.S1,
      backgroundColor: colors.background.L0,
    },
    padded: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: spacing.s,
      padding: spacing.m,
    },
  });
