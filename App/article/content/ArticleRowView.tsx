/*
 * Turns one row descriptor of the article page into the widget that shows it. A row carries only
 * what is particular to it, such as a block, an ad slot or teaser texts, while the article,
 * callbacks, refs and settings shared by the whole page come from ArticlePageContext.
 * ArticleRowView reads that context, wraps the row in a ContentBoundary and hands the page to
 * DrawnRow, which picks the widget by the row's type. TopVideo and ArticleVideo are given no page
 * and read the context again themselves.
 */
import { memo, useContext } from 'react';
import { Pressable, Text, View } from 'react-native';
import { getBuildConfig } from '../../Config/buildConfig';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { t } from '../../localisation/i18n';
import { ServiceConnectWidget } from '../../Modules/ConnectAppWidget/ServiceConnectWidget';
import { pushAction } from '../../shell/navigation/navigation';
import { getArticleRefId } from '../../stories/reactionsState';
import { ArticleReactionCountBar } from '../../stories/reactionWidgets/ArticleReactionCountBar';
import { ArticleBlockView } from '../blocks/ArticleBlockView';
import { ReactionButtonPosition, ServiceWidgetSourceType } from '../blocks/articleBlock';
import { ArticleDetailArticleInfo } from '../headerPieces/ArticleDetailArticleInfo';
import { ArticleDetailTeaser } from '../headerPieces/ArticleDetailTeaser';
import { TopPhoto } from '../headerPieces/TopPhoto';
import { ArticleAdRow } from './ArticleAdRow';
import { ArticleComments } from './ArticleComments';
import { type ArticlePage, ArticlePageContext } from './ArticlePageContext';
import { ArticleVideo } from './ArticleVideo';
import { articlePageStyle } from './articlePageStyle';
import type { ArticleRow } from './articleRows';
import { ImageEntrance } from './ImageEntrance';
import { PendingBody } from './PendingBody';
import { RelatedRow } from './RelatedRow';
import { TopVideo } from './TopVideo';

/** One row of an article's page, whatever its kind. */
export const ArticleRowView = memo(function ArticleRowView({ row }: { row: ArticleRow }) {
  // The memo above spares a row whose object is unchanged when the list renders, but a new context
  // value still renders each mounted row. The identity of the page object therefore matters as
  // much as that of the row.
  const page = useContext(ArticlePageContext);
  if (!page) return null;
  return (
    <ContentBoundary content={row}>
      <DrawnRow row={row} page={page} />
    </ContentBoundary>
  );
});

/**
 * Expects a page that is there, since ArticleRowView has already returned for null. The switch has
 * no default, so a new member of ArticleRow needs its own case here or the row draws nothing.
 */
function DrawnRow({ row, page }: { row: ArticleRow; page: ArticlePage }) {
  const { article, articleId, callbacks, fontScale, webViewBaseUrl } = page;
  // Called before the switch so that the hook runs on every render, whichever case returns.
  const style = useThemeStyle(articlePageStyle);
  switch (row.type) {
    // The row's key goes along because ArticleVideo asks by it whether this row is in view;
    // another string would break the link to the list's row.
    case 'topVideo':
      return <TopVideo video={row.video} rowKey={row.key} />;
    case 'topPhoto':
      return <PressableTopPhoto page={page} />;
    case 'info':
      return <ArticleDetailArticleInfo article={article} />;
    case 'teaser':
      return <ArticleDetailTeaser teasers={row.teasers} fontScale={fontScale} />;
    case 'ad':
      return <ArticleAdRow slot={row.slot} rowKey={row.key} />;
    case 'block':
      return (
        <ArticleBlockView
          articleId={articleId}
          block={row.block}
          fontScale={fontScale}
          webViewBaseUrl={webViewBaseUrl}
          callbacks={callbacks}
        />
      );
    // A video within the body leaves isOnTop at its default of false, so it doesn't start by
    // itself and plays only while its own row is in view.
    case 'video':
      return (
        <View style={style.videoBlock}>
          <ArticleVideo video={row.block} rowKey={row.key} />
        </View>
      );
    case 'hotline':
      return (
        <ImageEntrance
          hotlineEntranceImageUrl={page.hotlineEntrance.bannerImageUrl ?? ''}
          onPressHotlineBanner={callbacks.onPressHotlineBanner}
        />
      );
    case 'reactions':
      return <Reactions page={page} />;
    case 'serviceCards':
      return (
        <ServiceConnectWidget
          ref={page.serviceCards}
          sourceId={articleId}
          sourceType={ServiceWidgetSourceType.ARTICLE}
          customStyle={{
            widgetShadowStyle: style.serviceCard,
            widgetTitleStyle: style.serviceCardTitle,
            widgetDescriptionStyle: style.serviceCardDescription,
          }}
          onWidgetPressed={callbacks.onServiceConnectAppWidgetItemClicked}
          onTrackerEvent={callbacks.onServiceConnectAppWidgetTrackEvent}
        />
      );
    case 'comments':
      return <ArticleComments page={page} />;
    case 'relatedHeader':
      return <RelatedHeader page={page} />;
    case 'related':
      return (
        <RelatedRow item={row.item} index={row.index} onPress={callbacks.onPressRelatedArticlesListItem} />
      );
    // The same row serves for waiting and for failure: page.outlook chooses between the
    // placeholder lines and the notice with its retry.
    case 'pending':
      return <PendingBody outlook={page.outlook} onRetry={page.retry} />;
    // Draws nothing visible, but keeps a row of its own in the list between the body with its
    // reactions and the service cards.
    case 'bodyEnd':
      return <View />;
  }
}

/** Opens the photo story at the main picture. */
function PressableTopPhoto({ page: { article, articleId, navigation } }: { page: ArticlePage }) {
  // Without a picture address the row stays in the list and takes no room. The check also narrows
  // mainImage for the lines below.
  if (!article.mainImage?.cdnUrl) return null;
  // The id may come under either spelling. mediaId wins, then media_id, and 0 is sent when both
  // are missing, so the photo story still opens for the article.
  const { mediaId, media_id } = article.mainImage;
  const openPhotoStory = () =>
    navigation.dispatch(pushAction('PhotoStoryV3', { articleId, mediaId: mediaId ?? media_id ?? 0 }));
  return (
    <Pressable
      accessibilityRole="imagebutton"
      accessibilityLabel={article.mainImage.caption}
      onPress={openPhotoStory}
    >
      <TopPhoto article={article} />
    </Pressable>
  );
}

/**
 * Each callback gets BAR as its position, which lets the screen tell these reactions from those
 * given elsewhere. Readers who aren't logged in see the bar with its count disabled.
 */
function Reactions({ page: { articleId, callbacks, isLoggedIn } }: { page: ArticlePage }) {
  const { BAR } = ReactionButtonPosition;
  return (
    <ArticleReactionCountBar
      appId={getBuildConfig('SOCIAL_REACTION_CONFIG_APP_ID_PGC')}
      refId={getArticleRefId(articleId)}
      disableCount={!isLoggedIn}
      onAddReaction={(reactionId) => callbacks.onAddReaction(reactionId, BAR)}
      onRevokeReaction={(reactionId) => callbacks.onRevokeReaction(reactionId, BAR)}
      onPress={(reactionId, onLoggedIn) => callbacks.onPressSocialReactionButton(reactionId, BAR, onLoggedIn)}
    />
  );
}

function RelatedHeader({ page: { article, commentCount } }: { page: ArticlePage }) {
  const style = useThemeStyle(articlePageStyle);
  // The wider gap is for a heading that follows comments: with 3 comments the top margin is 40,
  // with none, or with comments blocked, it stays 10.
  const isUnderComments = commentCount > 0 && !article.blockComment;
  const title = t(article.type === 'videostory' ? 'moreVideoContents' : 'suggestArticles');
  return (
    <View style={[style.relatedHeader, isUnderComments && style.relatedHeaderUnderComments]}>
      <Text
        {...testProps(accessibilityLabels.RELATED_ARTICLE_TITLE)}
        {...spokenText(title)}
        accessibilityRole="header"
        style={style.relatedHeaderText}
      >
        {title}
      </Text>
    </View>
  );
}
