/*
 * Lays out settings rows in a SectionList with optional titles and dividing lines, and keeps a
 * toast bar on the same screen. Callers pass plain data; this component works out the test names,
 * the space at the bottom and how each row is exposed to accessibility. It holds no state of its
 * own, so a changed row comes from the caller passing new sections.
 */
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { MenuRow, type MenuRowProps } from '../../design/rows/MenuRow';
import { ToastrBar } from '../../design/toast/ToastrBar';

/**
 * The key identifies the row in the list and ends its test name. The test name leaves out the
 * section, so keys should differ across the whole list, not just within a section.
 */
export interface SettingsRow extends MenuRowProps {
  key: string;
}

export interface SettingsSection {
  key: string;
  title?: string;
  data: SettingsRow[];
  /** Where a line parts the section from its neighbours. */
  line?: 'above' | 'below';
}

interface SettingsListProps {
  sections: SettingsSection[];
  accessibilityLabel?: string;
  /** Rows are found by this label, a hyphen and their key; without it they go by their texts. */
  rowAccessibilityLabel?: string;
  /**
   * False turns off touches for everything inside, scrolling and the toast bar included. Left out,
   * it counts as true.
   */
  takesTaps?: boolean;
}

/** A screen of settings rows in sections. */
export function SettingsList({
  sections,
  accessibilityLabel,
  rowAccessibilityLabel,
  takesTaps = true,
}: SettingsListProps) {
  const { style } = useAppDesign(createStyle);
  // Added to the style's own padding, so the last row can be scrolled clear of the system area: an
  // inset of 34 gives 34 plus spacing.xl.
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents={takesTaps ? 'auto' : 'none'} style={style.screen}>
      <SectionList
        {...testProps(accessibilityLabel)}
        accessible={false}
        contentContainerStyle={{ paddingBottom: bottom + style.content.paddingBottom }}
        sections={sections}
        stickySectionHeadersEnabled={false}
        renderSectionHeader={({ section: { line, title } }) => (
          <>
            {line === 'above' && <View style={style.line} />}
            {title && (
              <Text allowFontScaling={false} accessibilityRole="header" style={style.title}>
                {title}
              </Text>
            )}
          </>
        )}
        renderSectionFooter={({ section }) => (section.line === 'below' ? <View style={style.line} /> : null)}
        renderItem={({ item: { key, ...row } }) => {
          // Without a label the `&&` passes it on as it is, instead of building 'undefined-faq'.
          // The key was split off from the row because React reserves that name and warns when it
          // arrives in a spread.
          const name = testProps(rowAccessibilityLabel && `${rowAccessibilityLabel}-${key}`);
          // A row that can be pressed is one target and carries the name itself.
          if (row.onPressRow) return <MenuRow {...name} {...row} />;
          // A row without a press handler, such as one with a switch, gets its name on a wrapper.
          // `accessible={false}` comes after the spread so that it wins, and the controls inside
          // stay reachable one by one.
          return (
            <View {...name} accessible={false}>
              <MenuRow {...row} />
            </View>
          );
        }}
      />
      <ToastrBar />
    </View>
  );
}

const createStyle = ({ spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    content: { paddingBottom: spacing.xl },
    line: { height: stroke.s, backgroundColor: colors.stroke.S1 },
    title: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      paddingHorizontal: spacing.m,
      paddingTop: spacing.m,
      paddingBottom: spacing.xxs,
      color: colors.typographyAndIcon.S1,
    },
  });
