/*
 * Draws a skeleton while the outlook is 'loading', and otherwise a notice inside a scroll view, so
 * that the refresh control still has something to be pulled on. The outlook 'end' gives the blank
 * picture with the empty text. What remains goes to LoadNotice, which takes the retry and is told
 * whether the outlook is 'offline'.
 */
import type { ReactElement } from 'react';
import { ScrollView, View } from 'react-native';
import type { RefreshControlProps } from '../../../platform/refreshControl';
import { ArticleVideoListSkeleton } from '../../design/skeletons';
import { ListNotice } from '../../design/widgets/ListNotice';
import { LoadNotice } from '../../design/widgets/LoadNotice';
import { UpperShadow } from '../../design/widgets/UpperShadow';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { prepareSkeletonItems } from '../listAddressing';
import type { ListType } from '../listTypes';
import type { ListOutlook } from './listOutlook';

interface ListPlaceholderProps {
  listType: ListType;
  outlook: ListOutlook;
  contentPaddingTop: number;
  refreshControl: ReactElement<RefreshControlProps>;
  onRetry: () => void;
}

/** Stands for a list without rows: they are on their way, or the reader learns why there are none. */
export function ListPlaceholder(props: ListPlaceholderProps) {
  const { listType, outlook, contentPaddingTop, refreshControl, onRetry } = props;
  // The refresh control has no place in this branch: while the skeleton stands, there is no
  // pulling to refresh.
  if (outlook === 'loading') {
    return (
      <UpperShadow containerStyle={fill}>
        <ArticleVideoListSkeleton
          contentContainerStyle={{ paddingTop: contentPaddingTop }}
          itemData={prepareSkeletonItems(listType)}
        />
      </UpperShadow>
    );
  }
  // flexGrow stretches the content to the height of the scroll view, which gives the notice room
  // to be centred in, while a taller notice can still scroll.
  return (
    <ScrollView
      refreshControl={refreshControl}
      contentContainerStyle={{ flexGrow: 1, paddingTop: contentPaddingTop }}
    >
      <View style={centred}>
        {outlook === 'end' ? (
          <ListNotice illustration={Images.icoArticleBlank} text={t('memberZoneEmpty')} />
        ) : (
          <LoadNotice isOffline={outlook === 'offline'} onRetry={onRetry} />
        )}
      </View>
    </ScrollView>
  );
}

const fill = { flex: 1 } as const;
const centred = { flexGrow: 1, justifyContent: 'center' } as const;
