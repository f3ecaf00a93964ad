/*
 * Fills the bookmark screen while it has no rows to show: with a skeleton during loading,
 * otherwise with the one notice that fits the outlook.
 */
import type { ReactElement } from 'react';
import { ScrollView } from 'react-native';
import type { RefreshControlProps } from '../../../platform/refreshControl';
import { ArticleListSkeleton } from '../../design/skeletons';
import { ListNotice } from '../../design/widgets/ListNotice';
import { Images } from '../../Images/images';
import type { ListOutlook } from '../../lists/commonListScreen/listOutlook';
import { t } from '../../localisation/i18n';

interface BookmarkPlaceholderProps {
  outlook: ListOutlook;
  /**
   * Goes to the scroll view, so that a list without rows can still be pulled down to refresh. The
   * skeleton does without it.
   */
  refreshControl?: ReactElement<RefreshControlProps>;
  /**
   * Only the notice of a failure offers it; offline, the reader is just told about the network.
   */
  onRetry?: () => void;
}

/** Stands for a list without bookmarks: they are on their way, or the reader learns why there are none. */
export function BookmarkPlaceholder({ outlook, refreshControl, onRetry }: BookmarkPlaceholderProps) {
  if (outlook === 'loading') return <ArticleListSkeleton itemNumber={8} />;
  return (
    <ScrollView refreshControl={refreshControl} contentContainerStyle={centred}>
      {outlook === 'end' && <ListNotice illustration={Images.icoBookmarkBlank} text={t('emptyBookmark')} />}
      {outlook === 'offline' && <ListNotice icon={Images.icoInfo} text={t('networkNotAvailable')} />}
      {outlook === 'failed' && (
        <ListNotice icon={Images.icoInfo} text={t('errorHappenRetry')} onRetry={onRetry} />
      )}
    </ScrollView>
  );
}

/**
 * Growing to the full height gives the short content room in which it can be centred.
 */
const centred = { flexGrow: 1, justifyContent: 'center' } as const;
