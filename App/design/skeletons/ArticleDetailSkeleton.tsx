/*
 * Draws the outline of an article that is still loading: a picture block 210 high from edge to
 * edge, then a column of bars inside the side margins.
 */
import { View } from 'react-native';
import { Block } from './Block';

const SIDE_MARGIN = 15;

/**
 * Drawn from top to bottom; bars without a width stretch between the margins.
 */
const bars = [
  { width: 40, height: 10, marginTop: 20 },
  { height: 15, marginTop: 30 },
  { width: 240, height: 15, marginTop: 10 },
  { width: 80, height: 10, marginTop: 30 },
  { width: 210, height: 10, marginTop: 10 },
  { height: 1, marginTop: 20 },
  { height: 10, marginTop: 20 },
  { height: 10, marginTop: 12 },
  { height: 10, marginTop: 12 },
  { height: 10, marginTop: 12 },
  { width: 180, height: 10, marginTop: 12 },
];

export function ArticleDetailSkeleton() {
  return (
    <View>
      <Block height={210} />
      {bars.map((bar, index) => (
        <Block key={index} {...bar} marginHorizontal={SIDE_MARGIN} />
      ))}
    </View>
  );
}
