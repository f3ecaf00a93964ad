/*
 * Finds the label to show for a stored answer by strict comparison with the rows of its table,
 * falling back to the "not filled" text.
 */
import { t } from '../../localisation/i18n';
import type { ProfileOption } from '../../session/profileDecoders';
import type { ProfileOptionRow, ProfileOptionSection } from './optionTables';

/**
 * With `undefined` the row without a value matches, so the fallback is for tables lacking such a
 * row and for unknown values.
 */
export const findMappedLabelByValue = (rows: ProfileOptionRow[], value: ProfileOption | undefined): string =>
  rows.find((row) => row.value === value)?.label ?? t('editProfile.notFill');

/**
 * Joins the sections in order first, so a value under any title is found.
 */
export const findSectionedMappedLabelByValue = (
  sections: ProfileOptionSection[],
  value: ProfileOption | undefined,
): string =>
  findMappedLabelByValue(
    sections.flatMap(({ data }) => data),
    value,
  );
