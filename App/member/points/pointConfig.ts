/*
 * Selects two points settings from the app config, each replaced by its default when null or
 * undefined; an empty text in the config is kept.
 */
import { createSelector } from '@reduxjs/toolkit';
import { appConfigSelector } from '../../Config/configSelectors';
import { defaultAppConfig } from '../../Config/defaultAppConfig';

export const myPointInstructionManualSelector = createSelector(
  appConfigSelector,
  (config) => config.myPointInstructionManual ?? defaultAppConfig.myPointInstructionManual,
);

export const myPointBannerManualSelector = createSelector(
  appConfigSelector,
  (config) => config.myPointBannerManual ?? defaultAppConfig.myPointBannerManual,
);
