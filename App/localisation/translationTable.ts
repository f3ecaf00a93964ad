import { generalTexts } from './generalTexts';
import { groupTexts } from './groupTexts';

/** Every text the reader sees: Traditional Chinese, for Hong Kong. */
export const translationTable = { ...generalTexts, ...groupTexts };
