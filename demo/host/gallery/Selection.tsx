/*
 * Shows selectable rows with their edit footer, and a separate consent checkbox. The chosen titles
 * are held in one array, from which the ticks, the footer's disabled state and its select-all
 * state are all worked out.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useAppDesign } from '../../../App/design/kit';
import { Checkable } from '../../../App/design/rows/Checkable';
import { CheckBox, Shape } from '../../../App/design/rows/CheckBox';
import { EditModeFooter } from '../../../App/design/rows/EditModeFooter';
import { SECTION_WIDTH, Section } from './Section';

const ARTICLES = ['港鐵東涌線延線工程進度理想', '周末好去處：西貢三大日落景點'];

export function Selection() {
  // Starts with one of the two titles, so the footer is enabled but not yet in its select-all
  // state.
  const [selected, setSelected] = useState([ARTICLES[0]]);
  const [agrees, setAgrees] = useState(true);
  const { theme, typography } = useAppDesign(() => undefined);
  const text = {
    ...typography.font.regular,
    ...typography.sizeAndSpacing.body.B2,
    color: theme.colors.typographyAndIcon.P2,
  };
  // Adds a title only when it is absent, so the array holds no duplicates, and builds a new array
  // each time, so `ARTICLES` can itself serve as state.
  const toggle = (article: string) =>
    setSelected(
      selected.includes(article) ? selected.filter((other) => other !== article) : [...selected, article],
    );
  // Comparing lengths is enough because titles are never doubled: ticking the second one gives 2
  // of 2.
  const isSelectedAll = selected.length === ARTICLES.length;
  return (
    <Section title="選取">
      {ARTICLES.map((article) => (
        <Checkable
          key={article}
          checked={selected.includes(article)}
          testPropsId={`select-${article}`}
          onToggle={() => toggle(article)}
        >
          <Text numberOfLines={1} style={[text, styles.article]}>
            {article}
          </Text>
        </Checkable>
      ))}
      <EditModeFooter
        disabled={selected.length === 0}
        isSelectedAll={isSelectedAll}
        onPressDelete={() => setSelected([])}
        onPressSelectAll={() => setSelected(isSelectedAll ? [] : ARTICLES)}
      />
      <View style={styles.consent}>
        <CheckBox checked={agrees} shape={Shape.Square} onToggle={() => setAgrees(!agrees)} />
        <Text style={text}>我同意接收推廣資訊</Text>
      </View>
    </Section>
  );
}

/**
 * Leaves 361 - 68 = 293 for a title, which is cut to one line.
 */
const styles = StyleSheet.create({
  article: { width: SECTION_WIDTH - 68, paddingVertical: 16 },
  consent: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16 },
});
