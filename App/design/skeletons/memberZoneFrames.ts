import { StyleFactory } from '../theme/StyleFactory';
import { cardFrame } from './cardViewStyle';

/** Cards of the member zone: two to a row, or one across it. */
export const memberZoneFrames = StyleFactory.createStyle((theme) => ({
  halfCell: { width: '50%', paddingHorizontal: 6.5, marginBottom: 12 },
  fullCell: { width: '100%', paddingHorizontal: 6.5, marginBottom: 12 },
  card: { ...cardFrame(theme), overflow: 'hidden' },
  titleArea: { height: 48, marginTop: 8, marginHorizontal: 8 },
}));
