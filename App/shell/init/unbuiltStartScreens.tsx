import { useEffect } from 'react';

/** What may come before the main UI and is still to be built. Until then a start goes straight to the main UI. */

export interface OnboardingSet {
  action: { cancel: { title: string }; confirm: { actionLink: string; title: string } };
  contents: readonly unknown[];
  trackingMode: string;
}

export interface OnboardingConfig {
  version: string;
  freshInstall: OnboardingSet;
  upgrade: OnboardingSet;
}

export const onboardingConfig = null as OnboardingConfig | null;

interface OnboardingProps {
  config: OnboardingSet;
  onCtaButtonTap: (actionLink: string) => void;
  onDismissTap: () => void;
}

export const Onboarding = (_props: OnboardingProps) => null;

interface SplashScreenProps {
  imageURL: string;
  size: { width: number; height: number };
  onSplashScreenDismiss: () => void;
}

export function SplashScreen({ onSplashScreenDismiss }: SplashScreenProps) {
  useEffect(onSplashScreenDismiss, [onSplashScreenDismiss]);
  return null;
}
