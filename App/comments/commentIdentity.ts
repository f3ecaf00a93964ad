/** The app type under which the comment kit runs in this app. */
export const ZELO_COMMENT = 'zelo';

/** The name under which the comment service knows a member. */
export const getCommentUserId = (appType: string, userId: string) =>
  appType === ZELO_COMMENT ? `${ZELO_COMMENT}_${userId}` : userId;
