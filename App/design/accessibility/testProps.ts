export { accessibilityLabels } from './accessibilityLabels';

export type TestProps = { accessibilityLabel?: string; accessible?: boolean };

/** Makes an element findable by its label; without a label it keeps its default accessibility. */
export function testProps(label?: string): TestProps {
  return label ? { accessibilityLabel: label, accessible: true } : {};
}
