/** Every phone has an app for these. */
export const isPhoneLink = (url: string): boolean => /^(tel|mailto|sms):/i.test(url);
