/** The experiment bucket until the remote configuration names one. */
export const DEFAULT_BUCKET_ID = '00000';

/** The category of a list that is given none. */
export const DEFAULT_ARTICLE_CATEGORY_ID = '1';

export const PRODUCT_ID = 1;

export const FACEBOOK_PERMISSIONS = ['public_profile', 'email'];

/** Seconds: two days between two soft-update prompts. */
export const MAX_SOFT_UPDATE_SHOWN_DURATION = 172800;

export const RESEND_COUNTDOWN_IN_SECONDS = 60;

/** The values of the build configuration's `ENV`. */
export const ENV = { STAGING: 'staging', PRODUCTION: 'production' } as const;

export const fontScalingConfig = { allowTextFontScaling: true };
