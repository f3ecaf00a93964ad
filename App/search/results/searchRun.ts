import type { SearchClient, SearchReply, SearchRequest } from '../../../platform/searchClient';
import { keepShape } from '../../utilities/keepShape';
import type { SearchHit } from '../resultList/resultSections';
import { searchHit } from '../searchReplies';

/** How long a search may take before the reader is told to wait. */
const STALLED_AFTER_MS = 200;

export type SearchProgress =
  { status: 'loading' | 'stalled' | 'error' } | { status: 'idle'; replies: SearchReply<SearchHit>[] };

const readHits = (reply: SearchReply<SearchHit>) => ({
  ...reply,
  hits: keepShape(reply.hits, [searchHit]) ?? [],
});

/** Tells how a search goes on until the function that it gives back is called. */
export function runSearch(
  client: SearchClient,
  requests: SearchRequest[],
  onProgress: (progress: SearchProgress) => void,
): () => void {
  let isOver = false;
  const finish = (progress: SearchProgress) => {
    if (isOver) return;
    stop();
    onProgress(progress);
  };
  const stallTimer = setTimeout(() => onProgress({ status: 'stalled' }), STALLED_AFTER_MS);
  const stop = () => {
    isOver = true;
    clearTimeout(stallTimer);
  };
  onProgress({ status: 'loading' });
  client.search<SearchHit>(requests).then(
    (replies) => finish({ status: 'idle', replies: replies.map(readHits) }),
    () => finish({ status: 'error' }),
  );
  return stop;
}
