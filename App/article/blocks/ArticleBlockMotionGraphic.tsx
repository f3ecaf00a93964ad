/*
 * Shows a block's video through a generated HTML page in a web view as wide as the screen, with
 * the caption as native text below. The video's address comes from the block's image, and without
 * it nothing is drawn.
 */
import { memo, useMemo } from 'react';
import { Text, View } from 'react-native';
import { useAppDesign } from '../../design/kit';
import { ApplicationStyles } from '../../design/styles/ApplicationStyles';
import { webViewUserAgent } from '../../webview/webViewUserAgent';
import { type FontLevel, fontSizeStyleForCaption } from '../articleTextStyles';
import type { ArticleBlock } from './articleBlock';
import { createMediaCaptionStyle } from './mediaCaptionStyle';
import { createMotionGraphicPage } from './motionGraphicPage';
import { ZeloAutoHeightWebView } from './ZeloAutoHeightWebView';

interface ArticleBlockMotionGraphicProps {
  block: ArticleBlock;
  fontScale: FontLevel;
}

/** A short silent video with a play button. */
export const ArticleBlockMotionGraphic = memo(function ArticleBlockMotionGraphic({
  block: { image },
  fontScale,
}: ArticleBlockMotionGraphicProps) {
  const { screenSize, style } = useAppDesign(createMediaCaptionStyle);
  const videoUrl = image?.cdnUrl;
  // Depends on the address alone, so a new text size redraws the caption but leaves the page as it
  // is. The hook must run before the early return, so a missing address is replaced here and the
  // page made from it is never shown.
  const source = useMemo(() => ({ html: createMotionGraphicPage(videoUrl ?? '') }), [videoUrl]);
  if (!videoUrl) return null;
  return (
    <View style={ApplicationStyles.block.marginBottom}>
      <ZeloAutoHeightWebView
        source={source}
        applicationNameForUserAgent={webViewUserAgent.appInfo}
        scrollEnabled={false}
        style={{ width: screenSize.width }}
      />
      {image.caption ? (
        <Text allowFontScaling={false} style={[style.onText, fontSizeStyleForCaption(fontScale)]}>
          {image.caption}
        </Text>
      ) : null}
    </View>
  );
});
