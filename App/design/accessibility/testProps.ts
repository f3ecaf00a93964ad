export { accessibilityLabels } from './accessibilityLabels';

export type TestProps = { accessibilityLabel?: string; accessible?: boolean };

/** Makes an element findable by its label; without a label it keeps its default accessibility. */
export function testProps(label?: string): TestProps {
  return label ? { accessibilityLabel: label, accessible: true } : {};
}

/** The phone's screen reader says a label in place of the texts under it: what they say goes out as the value. */
export const spokenText = (...texts: (string | number | false | null | undefined)[]) => ({
  accessibilityValue: { text: texts.filter(Boolean).join(', ') },
});
