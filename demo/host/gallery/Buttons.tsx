/*
 * Lays out buttons, icons and images in one padded card, and the two shadow widgets in another.
 * Nothing here keeps state: colours and text styles come from the current design on each render,
 * so a theme change reaches the samples through their props.
 */
import { View } from 'react-native';
import { useAppDesign } from '../../../App/design/kit';
import { ThemedImage, ThemedTintImage, ThemeImages } from '../../../App/design/styles/themeResources';
import { AuthorIcon } from '../../../App/design/widgets/AuthorIcon';
import { FastImage } from '../../../App/design/widgets/FastImage';
import { LowerShadow } from '../../../App/design/widgets/LowerShadow';
import { RoundedButton } from '../../../App/design/widgets/RoundedButton';
import { ShareButton } from '../../../App/design/widgets/ShareButton';
import { UpperShadow } from '../../../App/design/widgets/UpperShadow';
import { Images } from '../../../App/Images/images';
import { Section } from './Section';

const url = 'https://www.example.com/article/1';

export function Buttons() {
  // The style factory returns nothing because the styles below are written inline; the hook is
  // called for the theme and typography.
  const { theme, typography } = useAppDesign(() => undefined);
  // The share button appears with a title, in its fetching state with a loading colour, and with a
  // styled label, so a change to it can be compared across the three.
  return (
    <Section padded title="按鈕與圖片">
      <RoundedButton title="立即登入" />
      <ShareButton title="今日頭條" url={url} />
      <ShareButton isFetching loadingColor={theme.colors.button.P1} url={url} />
      <ShareButton
        label="邀請朋友"
        labelStyle={{
          ...typography.font.regular,
          ...typography.sizeAndSpacing.body.B3,
          color: theme.colors.button.P1,
        }}
        style={{}}
        url={url}
      />
      <AuthorIcon imageSize={48} />
      <AuthorIcon imageSize={48} withBorder />
      <FastImage
        defaultSource={Images.thumbPlaceHolder_l}
        source={{ uri: '' }}
        style={{ width: 96, height: 54, borderRadius: 8, backgroundColor: theme.colors.background.L4 }}
      />
      <ThemedImage source={ThemeImages.noNotification} style={{ width: 56, height: 56 }} />
      <ThemedTintImage
        source={Images.icoNoti}
        style={{ width: 24, height: 24 }}
        tintColorMapping={({ colors }) => colors.highlight}
      />
    </Section>
  );
}

export function Shadows() {
  const { theme } = useAppDesign(() => undefined);
  // One element serves both shadows: an element is just a description, so each place mounts its
  // own `View`.
  const bar = <View style={{ height: 40, backgroundColor: theme.colors.background.L1 }} />;
  return (
    <Section title="陰影">
      <LowerShadow>{bar}</LowerShadow>
      <View style={{ height: 24 }} />
      <UpperShadow>{bar}</UpperShadow>
    </Section>
  );
}
