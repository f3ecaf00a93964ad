import { liteClient } from 'algoliasearch/lite';
import { buildConfig } from './buildConfig';

export interface SearchRequest {
  indexName: string;
  query: string;
  filters: string;
  hitsPerPage: number;
  /** 0 for the first. */
  page?: number;
}

export interface SearchReply<Hit = unknown> {
  hits: Hit[];
  /** How many there are on all pages. */
  nbHits: number;
  nbPages: number;
}

export interface SearchClient {
  /** One reply for each request, in their order. */
  search<Hit>(requests: SearchRequest[]): Promise<SearchReply<Hit>[]>;
}

const ANSWER_TIMEOUT_MS = 10_000;

/** The service knows its own hosts; a deployment can name another one. */
function getHostOptions(url: string | undefined) {
  if (!url) return {};
  const [protocol, address] = url.split('://');
  return {
    hosts: [{ url: address, protocol: protocol as 'http' | 'https', accept: 'readWrite' as const }],
    timeouts: { connect: ANSWER_TIMEOUT_MS, read: ANSWER_TIMEOUT_MS, write: ANSWER_TIMEOUT_MS },
  };
}

/** The hosted search service. */
export function createSearchClient(appId: string, apiKey: string): SearchClient {
  const client = liteClient(appId, apiKey, {
    ...getHostOptions(buildConfig.SEARCH_SERVICE_URL),
    // An address with the key in it would end up in error reports.
    authMode: 'WithinHeaders',
  });
  return {
    search: async <Hit>(requests: SearchRequest[]) => {
      const reply = await client.search({ requests });
      const results = reply?.results as unknown as SearchReply<Hit>[] | undefined;
      if (!requests.every((_request, index) => Array.isArray(results?.[index]?.hits)))
        throw new Error('Not a reply to a search');
      return results!;
    },
  };
}
