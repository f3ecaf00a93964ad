import { ListSkeleton, Skeleton } from '../../../App/design/skeletons';
import { Section } from './Section';

export const Skeletons = () => (
  <Section title="載入中">
    <Skeleton />
    <ListSkeleton />
    <ListSkeleton />
  </Section>
);
