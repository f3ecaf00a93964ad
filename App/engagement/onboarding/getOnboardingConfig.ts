import { type OnboardingSet, onboardingConfig } from '../../Config/Onboarding/onboardingConfig';

/** The pages for a new reader, or for one whose last pages are out of date. */
export function getOnboardingConfig(
  lastSeenVersion: string | number | null,
  isTutorialShown: boolean,
): OnboardingSet | null {
  if (!lastSeenVersion && !isTutorialShown) return onboardingConfig.freshInstall;
  return lastSeenVersion === onboardingConfig.version ? null : onboardingConfig.upgrade;
}
