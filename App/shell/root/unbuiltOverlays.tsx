import type { Ref } from 'react';
import type { AppOpenAdContent } from './unbuiltServices';

/** What the root container draws over every screen and is still to be built: the places are taken already. */
const Nothing = () => null;

/** Driven through their modules, which the root container hands the mounted overlay. */
export const PromptMessage = Nothing;
export const AppMaskView = Nothing;

export const ThemeDebugView = Nothing;
export const DebugDialog = Nothing;
export const ApiLoggerFab = Nothing;

export interface WarmStartAppOpenAdHandle {
  requestAd(content?: AppOpenAdContent): void;
  showAd(): void;
}

/** Mounted while ads at a return to the app are on. Without it no ad is loaded. */
export const WarmStartAppOpenAd = (_props: { ref?: Ref<WarmStartAppOpenAdHandle> }) => null;
