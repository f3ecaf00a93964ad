import { View } from 'react-native';
import { Metrics } from '../styles/Metrics';
import { Block } from './Block';

const SIDE_MARGIN = 15;
const fullWidth = Metrics.screenWidth - 2 * SIDE_MARGIN;

const bars = [
  { width: 40, height: 10, marginTop: 20 },
  { width: fullWidth, height: 15, marginTop: 30 },
  { width: 240, height: 15, marginTop: 10 },
  { width: 80, height: 10, marginTop: 30 },
  { width: 210, height: 10, marginTop: 10 },
  { width: fullWidth, height: 1, marginTop: 20 },
  { width: fullWidth, height: 10, marginTop: 20 },
  { width: fullWidth, height: 10, marginTop: 12 },
  { width: fullWidth, height: 10, marginTop: 12 },
  { width: fullWidth, height: 10, marginTop: 12 },
  { width: 180, height: 10, marginTop: 12 },
];

export function ArticleDetailSkeleton() {
  return (
    <View>
      <Block width={Metrics.screenWidth} height={210} />
      {bars.map((bar, index) => (
        <Block key={index} {...bar} marginLeft={SIDE_MARGIN} />
      ))}
    </View>
  );
}
