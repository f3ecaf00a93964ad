/*
 * Draws the answers in sections and reports a tap on a new one to its parent. It stores nothing
 * itself: the parent passes the stored value and the updating flag back in, and from these and the
 * last tapped value each row is shown as idle, loading or selected. When an update ends, the tick
 * follows the stored value again, whether or not the choice was accepted.
 */
import { useState } from 'react';
import {
  ActivityIndicator,
  Image,
  SectionList,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { MenuRow } from '../../design/rows/MenuRow';
import { Images } from '../../Images/images';
import type { ProfileOption } from '../../session/profileDecoders';
import type { ProfileOptionSection } from '../profile/optionTables';
import { RowSeparator } from '../profile/RowSeparator';

interface SelectionSectionListProps {
  /** The stored value, which has the tick. */
  initialValue?: ProfileOption;
  /**
   * Blocks taps and replaces the tick with a spinner.
   */
  isUpdating: boolean;
  /**
   * Gets no `value` for the row that gives no answer.
   */
  onItemSelected: (item: { value?: ProfileOption }) => void;
  overrideContainerStyle?: StyleProp<ViewStyle>;
  sections: ProfileOptionSection[];
}

/** Answers to choose from. While the choice is being stored, its row has a spinner in the tick's place. */
export function SelectionSectionList({
  initialValue,
  isUpdating,
  onItemSelected,
  overrideContainerStyle,
  sections,
}: SelectionSectionListProps) {
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  // Matters only during an update. It starts as the stored value, so an update begun elsewhere
  // before any tap puts the spinner on the stored row.
  const [pendingValue, setPendingValue] = useState(initialValue);

  const select = (value?: ProfileOption) => {
    // Tapping the ticked row does nothing, which includes the row without a value when nothing is
    // stored.
    if (isUpdating || value === initialValue) return;
    setPendingValue(value);
    onItemSelected({ value });
  };

  // With 'single' stored and 'married' tapped, 'married' is loading and 'single' idle. If the
  // store still has 'single' afterwards, the tick returns there.
  const status = (value?: ProfileOption) => {
    if (isUpdating) return value === pendingValue ? 'loading' : 'idle';
    return value === initialValue ? 'selected' : 'idle';
  };

  const marks = {
    idle: 'none',
    loading: <ActivityIndicator color="grey" size="small" />,
    selected: <Image source={Images.icoCheckmark} style={style.tick} />,
  };

  // Keys are the values as text, `false` becoming 'false' and a missing value 'undefined', so
  // values must differ within a section.
  return (
    <SectionList
      contentContainerStyle={{ paddingBottom: bottom }}
      keyExtractor={({ value }) => String(value)}
      sections={sections}
      stickySectionHeadersEnabled={false}
      ItemSeparatorComponent={RowSeparator}
      renderSectionFooter={() => <View style={style.footer} />}
      renderSectionHeader={({ section: { title } }) => {
        if (title) {
          return (
            <Text allowFontScaling={false} accessibilityRole="header" style={style.title}>
              {title}
            </Text>
          );
        }
        // A lone section without a title gets space above it. The districts have several sections,
        // so their first, untitled one gets none.
        return sections.length === 1 ? <View style={style.topSpace} /> : null;
      }}
      renderItem={({ item: { label, value } }) => (
        <MenuRow
          accessibilityLabel={status(value) === 'selected' ? `${label} ✓` : label}
          isSelected={status(value) === 'selected'}
          label={label}
          overrideContainerStyle={overrideContainerStyle}
          rightComponent={marks[status(value)]}
          onPressRow={() => select(value)}
        />
      )}
    />
  );
}

const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    tick: { width: sizing.s, height: sizing.s, tintColor: colors.typographyAndIcon.F1 },
    title: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.xs,
      color: colors.typographyAndIcon.S1,
    },
    topSpace: { height: 19 },
    footer: { height: spacing.m },
  });
