import { isPlainRecord, type LoginEntry, type LoginReply, type ProfileReply } from './profileDecoders';

// A service in trouble may answer "200 OK" with an empty body, a list or a web page: such a reply is a failure.

/** Nobody is logged in without a member token. */
export const isLoginReply = (data: unknown): data is LoginReply =>
  isPlainRecord(data) && isPlainRecord(data.tokens) && Boolean(data.tokens.member);

export const isProfileReply = (data: unknown): data is ProfileReply =>
  isPlainRecord(data) && Object.keys(data).length > 0 && !('errors' in data);

export const isLoginsReply = (data: unknown): data is { logins: LoginEntry[] } =>
  isPlainRecord(data) && Array.isArray(data.logins);
