/*
 * Lays out one introductory page: a picture that takes the height left over, then a title and a
 * description. The picture follows the theme, and both texts limit how far the system's font scale
 * can enlarge them.
 */
import { Image, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { OnboardingContent } from '../../Config/Onboarding/onboardingConfig';
import { getMultiplier, StyleFactory, useTheme } from '../../design/theme';

interface OnboardingPageProps {
  content: OnboardingContent;
  /**
   * Comes after the page's own style and overrides it.
   */
  style?: StyleProp<ViewStyle>;
}

export function OnboardingPage({ content, style: ownStyle }: OnboardingPageProps) {
  const { style, theme } = useTheme(styleFactory);
  return (
    <View style={[style.page, ownStyle]}>
      <View style={style.picture}>
        <Image
          resizeMode="contain"
          source={theme.name === 'dark' ? content.image.dark : content.image.light}
          style={style.image}
        />
      </View>
      <Text maxFontSizeMultiplier={getMultiplier(style.title, 8)} style={style.title}>
        {content.title}
      </Text>
      <Text maxFontSizeMultiplier={getMultiplier(style.description, 8)} style={style.description}>
        {content.description}
      </Text>
    </View>
  );
}

/**
 * The shared text styles are spread first so that the values after them win, such as the title's
 * size of 20. The bottom padding of 64 keeps texts clear of the pager's dots, which reach 24 + 8 =
 * 32 points up.
 */
const styleFactory = StyleFactory.createStyle(({ style }) => ({
  page: { flex: 1, paddingBottom: 64, paddingHorizontal: 16 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  image: { width: '100%', height: '100%', maxWidth: 375, maxHeight: 375 },
  title: { ...style.h1, marginTop: 32, fontSize: 20, textAlign: 'center' },
  description: { ...style.p1, marginTop: 8, textAlign: 'center' },
}));
