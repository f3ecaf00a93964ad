/*
 * Draws the top of the member's page as two separate touch areas: picture and name, which lead to
 * editing the profile, and the row with the points. At each layout of the first area the owner
 * receives the layout event together with the name's text element. Nothing is drawn until there is
 * a member.
 */
import { useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, ThemedImage, ThemeImages, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { AuthorIcon } from '../../design/widgets/AuthorIcon';
import { t } from '../../localisation/i18n';
import type { Profile } from '../../session/profileDecoders';

/**
 * Used for the picture alone; the name takes what remains of the row.
 */
const AVATAR_SIZE = 72;

/**
 * What the owner needs to work out where the name stands on the page.
 */
export interface MemberLayout {
  /**
   * The measures are in nativeEvent.layout, relative to the parent and not to the screen.
   */
  container: LayoutChangeEvent;
  /**
   * The mounted element itself, which the owner can measure; null while there is none.
   */
  nickname: Text | null;
}

interface AuthorHeaderProps {
  /**
   * Undefined hides the points as well, even if they are known.
   */
  member?: Profile;
  /**
   * Shown as it comes, so any formatting is up to the owner.
   */
  points: string;
  navigateToEditProfile: () => void;
  onPressMemberPoint: () => void;
  /** Told the row of the member's picture and name, each time it is laid out. */
  callbackHandleOnLayout: (layout: MemberLayout) => void;
}

/** The member's card: who it is, and the points. */
export function AuthorHeader({
  member,
  points,
  navigateToEditProfile,
  onPressMemberPoint,
  callbackHandleOnLayout,
}: AuthorHeaderProps) {
  const { style } = useAppDesign(createStyle);
  // Read inside onLayout and not during render, since React fills it when the text is mounted,
  // after the first render has run.
  const nickname = useRef<Text>(null);
  // Placed after the hooks, which must run in the same order whether or not there is a member.
  // Until one arrives, callbackHandleOnLayout isn't called either.
  if (!member) return null;
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.7}
        style={style.member}
        onLayout={(container) => callbackHandleOnLayout({ container, nickname: nickname.current })}
        onPress={navigateToEditProfile}
      >
        <AuthorIcon imageSize={AVATAR_SIZE} source={member.avatar} />
        <Text
          ref={nickname}
          {...testProps(accessibilityLabels.ME_SCREEN.PROFILE_CARD)}
          {...spokenText(member.name)}
          maxFontSizeMultiplier={getMultiplier(style.name)}
          numberOfLines={1}
          style={style.name}
        >
          {member.name}
        </Text>
      </TouchableOpacity>
      <TouchableOpacity accessibilityRole="button" style={style.points} onPress={onPressMemberPoint}>
        <Text
          {...testProps(accessibilityLabels.ME_SCREEN.POINT_TEXT)}
          {...spokenText(t('Zelopoints'))}
          maxFontSizeMultiplier={getMultiplier(style.pointsLabel)}
          style={style.pointsLabel}
        >
          {t('Zelopoints')}
        </Text>
        <ThemedImage source={ThemeImages.icoMemberPoint} style={style.coin} />
        <Text maxFontSizeMultiplier={getMultiplier(style.balance)} style={style.balance}>
          {points}
        </Text>
      </TouchableOpacity>
    </>
  );
}

/**
 * The name may shrink, so a long one is cut off within its single line instead of pushing out of
 * the row. The label of the points takes the free width, which moves the coin and the balance to
 * the far end. The row has a minimum height and no fixed one, so it can grow with the reader's
 * font size.
 */
const createStyle = ({ cornerRadius, sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    member: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.m,
      marginHorizontal: spacing.m,
      marginTop: spacing.m,
    },
    name: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H2,
      flexShrink: 1,
      color: colors.typographyAndIcon.P1,
    },
    points: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      margin: spacing.m,
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.xs,
      borderRadius: cornerRadius.m,
      backgroundColor: colors.background.L6,
    },
    pointsLabel: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      flex: 1,
      color: colors.typographyAndIcon.P2,
    },
    coin: { width: sizing.s, height: sizing.s },
    balance: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H4,
      color: colors.typographyAndIcon.P1,
    },
  });
