/*
 * Shows embedded third-party HTML in one of two ways, chosen by the block's display mode. Inline,
 * the fragment runs in a web view within the article, and pages it leads to are handed to the app.
 * Otherwise a picture with a badge stands for it, and a press opens the fragment on the WebView
 * screen.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, useCallback } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { WebViewLoadRequest } from '../../../platform/webView';
import { type AppDesign, lightColor, typography, useAppDesign } from '../../design/kit';
import { useContentSize } from '../../design/styles/useContentSize';
import { FastImage } from '../../design/widgets/FastImage';
import { t } from '../../localisation/i18n';
import { getFullScreenWidthDimensions, getMediaImageUrl, MediaSize } from '../renderObjects/mediaImages';
import { ArticleBlockEmbedHtml } from './ArticleBlockEmbedHtml';
import { type ArticleBlock, EmbedDisplayMode } from './articleBlock';
import { createMediaCaptionStyle } from './mediaCaptionStyle';

interface ArticleBlockThirdPartyProps {
  block: ArticleBlock;
  /** Takes the addresses that the embed leads to. */
  updateInternalDeepLink?: (url: string) => void;
  webViewBaseUrl?: string;
}

/** A page of others: in the article itself, or behind a picture that opens it. */
export const ArticleBlockThirdParty = memo(function ArticleBlockThirdParty(
  props: ArticleBlockThirdPartyProps,
) {
  // Only the native mode is drawn inline; any other value, or none, gets the preview.
  return props.block.appDisplayMode === EmbedDisplayMode.NATIVE ? (
    <InlineEmbed {...props} />
  ) : (
    <EmbedPreview block={props.block} />
  );
});

const EMBED_CSS = '* { margin: auto 3px; }';

function InlineEmbed({ block, updateInternalDeepLink, webViewBaseUrl }: ArticleBlockThirdPartyProps) {
  // Only the screen size is wanted here, so the style factory returns null.
  const { screenSize } = useAppDesign(() => null);
  const onShouldStartLoadWithRequest = useCallback(
    ({ url, loading }: WebViewLoadRequest) => {
      // A request without an address is refused and not passed on.
      if (!url) return false;
      if (!loading || url === 'about:blank') return true;
      // The view waits for the answer.
      if (updateInternalDeepLink) setTimeout(() => updateInternalDeepLink(url), 0);
      // Refusing keeps the embed on screen while the app deals with the address. Without a handler
      // the request is simply dropped.
      return false;
    },
    [updateInternalDeepLink],
  );
  return (
    <ArticleBlockEmbedHtml
      block={block}
      customCSS={EMBED_CSS}
      style={{ width: screenSize.width }}
      webViewBaseUrl={webViewBaseUrl}
      onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
    />
  );
}

function EmbedPreview({ block: { htmlString, image } }: Pick<ArticleBlockThirdPartyProps, 'block'>) {
  const { style } = useAppDesign(createStyle);
  const { style: captionStyle } = useAppDesign(createMediaCaptionStyle);
  const navigation = useNavigation();
  const { width } = useContentSize();
  // The fragment itself travels as scriptTag and the url stays empty, so the screen receives
  // markup and not an address.
  const openEmbed = useCallback(
    () => navigation.navigate('WebView', { scriptTag: htmlString, title: ' ', url: '' }),
    [navigation, htmlString],
  );
  // Both are needed: the picture is what the reader presses, and the fragment is what the press
  // opens.
  if (!image || !htmlString) return null;
  const { caption, originalWidth = 0, originalHeight = 0 } = image;
  return (
    <Pressable accessibilityRole="button" onPress={openEmbed} style={style.block}>
      <FastImage
        source={{ uri: getMediaImageUrl(image, MediaSize.W640) }}
        style={[style.picture, getFullScreenWidthDimensions(originalWidth, originalHeight, width)]}
      />
      {caption ? (
        <Text style={[captionStyle.onStroke, typography.sizeAndSpacing.body.B2]}>{caption}</Text>
      ) : null}
      <View style={style.badge}>
        <Text style={style.badgeText}>{t('clickToView')}</Text>
      </View>
    </Pressable>
  );
}

/**
 * The badge is placed against the whole pressable block, so its distance from the bottom includes
 * the caption. Its background comes from the light palette in either theme.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    block: { marginBottom: spacing.xl },
    picture: { alignSelf: 'center' },
    badge: {
      position: 'absolute',
      right: 10,
      bottom: 10,
      paddingHorizontal: 10,
      paddingVertical: 5,
      borderRadius: 5,
      backgroundColor: lightColor.typographyAndIcon.S2,
    },
    badgeText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      textAlign: 'center',
      color: colors.static.white,
    },
  });
