/*
 * Draws the two notices of the member zone list, for an empty tab and for a failed load. Both
 * share one layout and differ only in picture and text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, ThemedImage, ThemeImages, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';

/**
 * Takes a text key rather than a text, so that the translation is looked up at each render.
 */
function MemberZoneNotice({ image, textKey }: { image: 'emptyMember' | 'errorMember'; textKey: string }) {
  const { style } = useAppDesign(createStyle);
  // The live region lets Android announce the notice when it appears; collapsable false keeps this
  // view from being flattened away.
  return (
    <View accessibilityLiveRegion="polite" collapsable={false} style={style.notice}>
      <ThemedImage source={ThemeImages[image]} style={style.picture} />
      <Text allowFontScaling={false} style={style.text}>
        {t(textKey)}
      </Text>
    </View>
  );
}

export const EmptyComponent = () => <MemberZoneNotice image="emptyMember" textKey="memberZoneEmpty" />;
export const ErrorComponent = () => <MemberZoneNotice image="errorMember" textKey="memberZoneError" />;

/**
 * With flex 1 the notice fills the space the list's content leaves and centres in it.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.s, padding: spacing.l },
    picture: { width: 160, height: 160 },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      textAlign: 'center',
      color: colors.typographyAndIcon.S1,
    },
  });
