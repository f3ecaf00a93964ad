/** Whether going back leads through the page's history before it leaves the page. */
export const shouldOverrideBackBehaviour = (isDomainHandled = false, enable?: boolean): boolean =>
  isDomainHandled ? enable !== false : enable === true;
