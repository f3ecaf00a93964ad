/** What the ad SDK would hold, for tests. */
const openWrapRecord: { externalUserId: string | null } = { externalUserId: null };

export const addExternalUserId = (token: string): void => {
  openWrapRecord.externalUserId = token;
};
export const removeExternalUserId = (): void => {
  openWrapRecord.externalUserId = null;
};
