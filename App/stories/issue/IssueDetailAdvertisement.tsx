import { ArticleDetailAdvertisement } from '../../ads/ArticleDetailAdvertisement';
import type { BannerAdProps } from '../../ads/BannerAd';

/** An ad between the blocks of an issue. */
export const IssueDetailAdvertisement = (
  props: Pick<BannerAdProps, 'adSegments' | 'adTag' | 'issueId' | 'sizes'>,
) => <ArticleDetailAdvertisement {...props} />;
