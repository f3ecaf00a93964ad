import type { AppDesign } from '../../design/kit';

/** Of the pictures that stand where others are still to come. */
export const placeholderTint = ({ colorScheme }: AppDesign['theme']) =>
  colorScheme === 'dark' ? '#FFFFFF7A' : '#3C434EAE';
