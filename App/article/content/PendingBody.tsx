import { View } from 'react-native';
import { Block } from '../../design/skeletons/Block';
import { Metrics } from '../../design/styles/Metrics';
import { ListNotice } from '../../design/widgets/ListNotice';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import type { ArticlePage } from './ArticlePageContext';

const LINE_WIDTHS = ['100%', '100%', '100%', '60%', '100%', '100%', '40%'] as const;

/** Under what is known of an article: lines of text to come, or why they don't. */
export function PendingBody({ outlook, onRetry }: { outlook: ArticlePage['outlook']; onRetry: () => void }) {
  if (outlook === 'offline') return <ListNotice icon={Images.icoInfo} text={t('networkNotAvailable')} />;
  if (outlook === 'failed') {
    return <ListNotice icon={Images.icoInfo} text={t('errorHappenRetry')} onRetry={onRetry} />;
  }
  return (
    <View style={style}>
      {LINE_WIDTHS.map((width, index) => (
        <Block key={index} width={width} height={14} marginBottom={18} />
      ))}
    </View>
  );
}

const style = { marginHorizontal: Metrics.articleDetail.blockHorizontalMargin } as const;
