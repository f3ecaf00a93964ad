/*
 * Gathers the loading placeholders into cards by kind: news lists, whole pages and the member
 * zone.
 */
import {
  ArticleDetailSkeleton,
  IssueDetailSkeleton,
  ListSkeleton,
  MemberZoneListSkeleton,
  OttListSkeleton,
  ServiceSkeleton,
  Skeleton,
  VideoSkeleton,
} from '../../../App/design/skeletons';
import { Section } from './Section';

export const Skeletons = () => (
  <Section title="載入中：新聞">
    <Skeleton />
    <ListSkeleton />
    <VideoSkeleton />
    <OttListSkeleton />
  </Section>
);

/**
 * Three cards under one name count as a single entry in `SECTIONS`, so they stay together in one
 * column.
 */
export const PageSkeletons = () => (
  <>
    <Section title="載入中：文章">
      <ArticleDetailSkeleton />
    </Section>
    <Section title="載入中：專題">
      <IssueDetailSkeleton />
    </Section>
    <Section title="載入中：服務">
      <ServiceSkeleton horizontalMargin={9.5} />
    </Section>
  </>
);

/**
 * Each label serves as the key too, so the labels must differ.
 */
export const MemberZoneSkeletons = () => (
  <Section title="載入中：會員專區">
    {['recommend', 'reward', 'point', 'event'].map((tab) => (
      <MemberZoneListSkeleton key={tab} style={{ marginTop: 12 }} tabLabel={tab} />
    ))}
  </Section>
);
