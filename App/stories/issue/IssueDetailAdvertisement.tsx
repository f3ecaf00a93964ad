import { ArticleDetailAdvertisement } from '../../ads/ArticleDetailAdvertisement';
import type { BannerSlot } from '../../ads/adConfigTypes';
import { getAllSegmentsSelector } from '../../Config/appSelectors';
import { useAppSelector } from '../../shell/store/hooks';

interface IssueDetailAdvertisementProps extends Pick<BannerSlot, 'adTag' | 'sizes'> {
  issueId?: number;
}

/** An ad between the blocks of an issue. */
export function IssueDetailAdvertisement(props: IssueDetailAdvertisementProps) {
  return <ArticleDetailAdvertisement {...props} adSegments={useAppSelector(getAllSegmentsSelector)} />;
}
