import { useContext } from 'react';
import { View } from 'react-native';
import { VideoStickyButton } from '../headerPieces/VideoStickyButton';
import { isYouTubeVideo } from '../renderObjects/articleRenderObject';
import type { ArticleVideo as Video } from '../renderObjects/media';
import { ArticlePageContext } from './ArticlePageContext';
import { ArticleVideo } from './ArticleVideo';

/** The video at the head of an article, which may stay in view while the text scrolls. */
export function TopVideo({ video, rowKey }: { video: Video; rowKey: string }) {
  const page = useContext(ArticlePageContext);
  if (!page) return null;
  return (
    <View>
      <ArticleVideo video={video} rowKey={rowKey} isOnTop />
      {!isYouTubeVideo(video) && (
        <VideoStickyButton
          isTopVideoPinned={page.isTopVideoPinned}
          onVideoPinnedPressed={page.toggleTopVideoPinned}
        />
      )}
    </View>
  );
}
