/*
 * Fills a member zone tab with placeholder cards while its content loads. The tab's label picks a
 * number of cells and a function that draws one, and the wrapping grid arranges them by their own
 * widths.
 */
import type { ReactElement } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { MemberZoneEventCardSkeleton } from './MemberZoneEventCardSkeleton';
import { MemberZoneMemberCardSkeleton } from './MemberZoneMemberCardSkeleton';
import { MemberZonePointCardSkeleton } from './MemberZonePointCardSkeleton';

/**
 * Half-width cells pair up, so 4 make two rows and 6 make three; the 7 point cards take a row
 * each.
 */
const cellsByTab: { [tabLabel: string]: { count: number; renderCell: (index: number) => ReactElement } } = {
  recommend: {
    count: 4,
    renderCell: (index) => <MemberZoneMemberCardSkeleton key={index} aspectRatio={0.9375} />,
  },
  reward: {
    count: 4,
    renderCell: (index) => <MemberZoneMemberCardSkeleton key={index} aspectRatio={4 / 3} isSubTitle />,
  },
  point: { count: 7, renderCell: (index) => <MemberZonePointCardSkeleton key={index} /> },
  event: { count: 6, renderCell: (index) => <MemberZoneEventCardSkeleton key={index} /> },
};

type MemberZoneListSkeletonProps = { tabLabel: string; style?: StyleProp<ViewStyle> };

export function MemberZoneListSkeleton({ tabLabel, style }: MemberZoneListSkeletonProps) {
  // An unknown label finds no entry and leaves the scroll view empty.
  const cells = cellsByTab[tabLabel];
  return (
    <ScrollView style={style} contentContainerStyle={styles.grid}>
      {cells && Array.from({ length: cells.count }, (_, index) => cells.renderCell(index))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
