export { accessibilityLabels } from './accessibilityLabels';

export type TestProps = { accessibilityLabel?: string; accessible?: boolean };

/** Makes an element findable by its label; without a label it keeps its default accessibility. */
export function testProps(label?: string): TestProps {
  return label ? { accessibilityLabel: label, accessible: true } : {};
}

/**
 * The phone's screen reader says a label in place of the texts under it: what they say goes out as the hint, which it
 * says next. A value would become part of the label, and tests no longer find it. Anything but a `Text` needs a role,
 * or its hint is never said.
 */
export const spokenText = (...texts: (string | number | false | null | undefined)[]) => ({
  accessibilityHint: texts.filter(Boolean).join(', ') || undefined,
});
