/*
 * Fills the place of a missing body with placeholder lines while loading, and otherwise with a
 * notice that offers a retry.
 */
import { View } from 'react-native';
import { Block } from '../../design/skeletons/Block';
import { Metrics } from '../../design/styles/Metrics';
import { LoadNotice } from '../../design/widgets/LoadNotice';
import type { ArticlePage } from './ArticlePageContext';

/**
 * The shorter widths end two paragraphs, of four lines and of three. At 14 high with 18 below, the
 * seven lines take 224.
 */
const LINE_WIDTHS = ['100%', '100%', '100%', '60%', '100%', '100%', '40%'] as const;

/** Under what is known of an article: lines of text to come, or why they don't. */
export function PendingBody({ outlook, onRetry }: { outlook: ArticlePage['outlook']; onRetry: () => void }) {
  if (outlook !== 'loading') return <LoadNotice isOffline={outlook === 'offline'} onRetry={onRetry} />;
  return (
    <View style={style}>
      {LINE_WIDTHS.map((width, index) => (
        <Block key={index} width={width} height={14} marginBottom={18} />
      ))}
    </View>
  );
}

const style = { marginHorizontal: Metrics.articleDetail.blockHorizontalMargin } as const;
