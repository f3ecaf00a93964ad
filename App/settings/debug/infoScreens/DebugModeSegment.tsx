/*
 * Shows the synced segment ids and their white list from the store, one row each, as selectable
 * text. Both come through selectors, so the screen follows the store while it is open and has
 * nothing to refresh.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { syncedSegmentIdsSelector, syncedSegmentWhitelistSelector } from '../../../Config/appSelectors';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { useAppSelector } from '../../../shell/store/hooks';

export function DebugModeSegment() {
  const { style } = useAppDesign(createStyle);
  // Each list is printed in brackets with one entry to a line: 12 and 34 give "[12, " and below it
  // "34]", an empty list gives "[]".
  const rows = [
    { title: 'Synced Segment IDs', entries: useAppSelector(syncedSegmentIdsSelector) },
    { title: 'Synced Segment White List', entries: useAppSelector(syncedSegmentWhitelistSelector) },
  ];
  return (
    <ScrollView style={style.screen}>
      {rows.map(({ title, entries }) => (
        <View key={title} style={style.row}>
          <Text style={style.title}>{title}</Text>
          <Text selectable style={style.value}>{`[${entries.join(', \n')}]`}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The flex values 2 and 3 give the title two fifths of the row and the value three fifths.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      marginBottom: spacing.xs,
      paddingVertical: spacing.s,
      backgroundColor: '#E6E7E8',
    },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      flex: 2,
      textAlign: 'center',
      color: colors.static.black,
    },
    value: {
      ...typography.sizeAndSpacing.body.B3,
      flex: 3,
      textAlign: 'center',
      color: colors.static.black,
    },
  });
