/*
 * Plays one video of an article, whether at the head of the page or within the body, with the
 * page's context deciding when it may play and what its ads are told. A video plays only while the
 * page allows it and its row is in view; the top video is exempt from the second condition while
 * pinned, as it then stands outside the list.
 */
import { useContext } from 'react';
import { getAdVastUrlCustomParams } from '../../ads/videoAdUrl';
import { getHeight16To9 } from '../../design/styles/Metrics';
import { useContentSize } from '../../design/styles/useContentSize';
import { VideoPlayer } from '../../media/player/VideoPlayer';
import { useAppContext } from '../../shell/context/AppContext';
import { getVideoPlayerPropsFromVideoItem } from '../renderObjects/articleRenderObject';
import type { ArticleVideo as Video } from '../renderObjects/media';
import { type ArticlePage, ArticlePageContext } from './ArticlePageContext';
import { useIsInView } from './rowsInView';

interface ArticleVideoProps {
  video: Video;
  rowKey: string;
  /** The article's own video, which may start by itself. */
  isOnTop?: boolean;
}

const isVideoStory = ({ article }: ArticlePage) => article.type === 'videostory';

/** The videos of video stories may be upright; they get at most a square. */
function getHeight({ width, height }: Video, page: ArticlePage, screenWidth: number): number {
  // Other article types, and videos without a known size, get 16:9. In a video story at a width of
  // 400, a 1920 by 1080 video becomes 225 high, while one of 1080 by 1920 would need 712 and is
  // held to 400.
  if (!isVideoStory(page) || !width || !height) return getHeight16To9(screenWidth);
  return Math.ceil(screenWidth * Math.min(height / width, 1));
}

export function ArticleVideo({ video, rowKey, isOnTop = false }: ArticleVideoProps) {
  const page = useContext(ArticlePageContext);
  const isInView = useIsInView('videos', rowKey);
  const { adConfig } = useAppContext();
  const { width } = useContentSize();
  // Stands below the hooks, which must run in the same order on each render.
  if (!page) return null;
  const { adSegments, article, articleId, canPlayVideo, isTopVideoPinned } = page;
  const { detail } = adConfig.VIDEO.adTag[isVideoStory(page) ? 'ott' : 'pgc'];
  return (
    <VideoPlayer
      {...getVideoPlayerPropsFromVideoItem(video)}
      isAutoPlayComponent={isOnTop}
      isVideoCanPlay={canPlayVideo && (isInView || (isOnTop && isTopVideoPinned))}
      showVideoTitle={false}
      showAdvertisement={article.hasDetail === true && !article.blockAd}
      width={width}
      height={getHeight(video, page, width)}
      originalWidth={video.width}
      originalHeight={video.height}
      customParams={{
        adUnit: detail,
        article_id: articleId,
        channel_id: article.mainCategoryId,
        main_category_id: article.mainCategoryId,
        video_channel_id: article.videoChannelId,
        video_id: article.video?.videoId,
        category: article.mainCategory,
        screen: 'Article',
        description_url: article.publishUrl,
        is_sticky_video: isTopVideoPinned,
        ...getAdVastUrlCustomParams(article.tags, adSegments),
      }}
    />
  );
}
