/*
 * Maps each block of an article to the component that draws it, handing on the text size, the
 * navigation and the callbacks that this component needs. Some blocks are reshaped on the way: a
 * picture with text becomes two blocks, a gallery of one becomes a plain picture, and a table goes
 * to one of two renderers depending on the form it comes in. Unknown types draw nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDesign } from '../../design/kit';
import { ApplicationStyles } from '../../design/styles/ApplicationStyles';
import { Metrics } from '../../design/styles/Metrics';
import { pushAction } from '../../shell/navigation/navigation';
import { Gallery } from '../gallery/Gallery';
import { ArticleBlockEmbedHtml } from './ArticleBlockEmbedHtml';
import { ArticleBlockFAQ } from './ArticleBlockFAQ';
import { ArticleBlockMap } from './ArticleBlockMap';
import { ArticleBlockMotionGraphic } from './ArticleBlockMotionGraphic';
import { ArticleBlockQuoteText } from './ArticleBlockQuoteText';
import { ArticleBlockRelatedArticle } from './ArticleBlockRelatedArticle';
import { ArticleBlockSummaryText } from './ArticleBlockSummaryText';
import { ArticleBlockThirdParty } from './ArticleBlockThirdParty';
import { ArticleTableBlock } from './ArticleTableBlock';
import { type ArticleBlock, ArticleBlockType } from './articleBlock';
import type { BlockCallbacks } from './blockProps';
import { ImageText } from './ImageText';
import { frameTable } from './tablePage';

interface ArticleBlockViewProps {
  articleId: string;
  block: ArticleBlock;
  fontScale: number;
  /** Base address of embedded pages; may be empty. */
  webViewBaseUrl: string;
  /**
   * The component is memoised and compares its props by identity, so a callbacks object made anew
   * on each render would redraw every block.
   */
  callbacks: BlockCallbacks;
}

/**
 * One block of an article's body: picks the renderer by the block's type. Videos never come here: the
 * page draws them itself, as it knows which of them may play.
 */
export const ArticleBlockView = memo(function ArticleBlockView(props: ArticleBlockViewProps) {
  const { articleId, block, fontScale, webViewBaseUrl, callbacks } = props;
  const navigation = useNavigation();
  // Shared by the renderers of running text, pictures and structured tables. The press and
  // tracking callbacks are picked out by name, so the others do not travel along.
  const text = {
    articleId,
    fontScale,
    navigation,
    onPressInsideArticleLink: callbacks.onPressInsideArticleLink,
    onTrackClickInsideArticleLink: callbacks.onTrackClickInsideArticleLink,
  };
  switch (block.blockType) {
    case ArticleBlockType.TEXT:
    case ArticleBlockType.LARGE_IMAGE:
      return <ImageText {...text} block={block} />;
    // ImageText draws one half according to the type, so the block is copied twice with its type
    // replaced and the original is left untouched. Left and right give the same result, and a half
    // without a picture or without tokens draws nothing.
    case ArticleBlockType.LEFT_IMAGE_TEXT:
    case ArticleBlockType.RIGHT_IMAGE_TEXT:
      // Both parts one under the other: beside a picture a phone has no room for a column of text.
      return (
        <>
          <ImageText {...text} block={{ ...block, blockType: ArticleBlockType.LARGE_IMAGE }} />
          <ImageText {...text} block={{ ...block, blockType: ArticleBlockType.TEXT }} />
        </>
      );
    case ArticleBlockType.GALLERY: {
      const { appListViewMode } = block;
      const images = block.images ?? [];
      // A single image needs no gallery and is drawn like a large picture, with its caption and
      // its own press handling. An empty list does go on to Gallery, with a count of 0.
      if (images.length === 1) {
        const picture = { blockType: ArticleBlockType.LARGE_IMAGE, image: images[0] };
        return <ImageText {...text} block={picture} />;
      }
      // A press opens the photo story of this article at the pressed image, the same screen that a
      // single picture opens.
      return (
        <Gallery
          images={images}
          imageCount={images.length}
          appListViewMode={appListViewMode}
          customStyle={style.gallery}
          isReadOut
          onPressImage={(mediaId) => navigation.dispatch(pushAction('PhotoStoryV3', { articleId, mediaId }))}
        />
      );
    }
    case ArticleBlockType.QUOTE_TEXT:
      return <ArticleBlockQuoteText block={block} fontScale={fontScale} />;
    case ArticleBlockType.SUMMARY_TEXT:
      return <ArticleBlockSummaryText block={block} fontScale={fontScale} />;
    case ArticleBlockType.MAP:
      return <ArticleBlockMap block={block} fontScale={fontScale} />;
    case ArticleBlockType.MOTION_GRAPHIC:
      return <ArticleBlockMotionGraphic block={block} fontScale={fontScale} />;
    // The base address and the deep link handler matter only when the embed is drawn inline; the
    // preview does not receive them.
    case ArticleBlockType.THIRD_PARTY:
      return (
        <ArticleBlockThirdParty
          block={block}
          updateInternalDeepLink={callbacks.updateInternalDeepLink}
          webViewBaseUrl={webViewBaseUrl}
        />
      );
    case ArticleBlockType.TABLE:
      // Structured data wins when a block has both forms; the HTML is used only when there is no
      // table.
      if (!block.table) return <HtmlTable block={block} webViewBaseUrl={webViewBaseUrl} />;
      return <ArticleTableBlock {...text} tableData={block.table} />;
    case ArticleBlockType.RELATED_ARTICLE:
      return (
        <ArticleBlockRelatedArticle
          articles={block.articles ?? []}
          fontScale={fontScale}
          onPressRelatedArticleLink={callbacks.onPressRelatedArticleLink}
        />
      );
    // Gets the FAQ tracker in place of the general one, so it does not take the shared text props.
    case ArticleBlockType.FAQ:
      return (
        <ArticleBlockFAQ
          block={block}
          fontScale={fontScale}
          onPressInsideArticleLink={callbacks.onPressInsideArticleLink}
          onTrackClickFAQLink={callbacks.onTrackClickFAQLink}
        />
      );
    // A type that the switch does not know leaves no gap in the article.
    default:
      return null;
  }
});

/** A table that comes as HTML of its own, which knows nothing of a dark theme. */
function HtmlTable({ block, webViewBaseUrl }: Pick<ArticleBlockViewProps, 'block' | 'webViewBaseUrl'>) {
  // The theme is read here because the colour has to be written into the page; native styles do
  // not reach inside a web view.
  const { screenSize, theme } = useAppDesign(() => null);
  // A missing or empty fragment is passed on unframed, so that ArticleBlockEmbedHtml still sees
  // that there is nothing to draw. In the dark theme one CSS rule turns the body text white. The
  // page is 10 narrower than the screen, 380 on a width of 390.
  return (
    <ArticleBlockEmbedHtml
      block={{ htmlString: block.htmlString && frameTable(block.htmlString) }}
      customCSS={theme.colorScheme === 'dark' ? 'body { color: white }' : ''}
      style={{ width: screenSize.width - 10 }}
      webViewBaseUrl={webViewBaseUrl}
    />
  );
}

/**
 * Holds nothing that depends on the theme, so it is made once when the module loads.
 */
const style = StyleSheet.create({
  gallery: {
    ...ApplicationStyles.block.marginBottom,
    marginHorizontal: Metrics.articleDetail.blockHorizontalMargin,
  },
});
