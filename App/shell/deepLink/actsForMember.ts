import { parseDeepLink } from './parseDeepLink';
import { isBranchUrl, unwrapLink } from './webLink';

/**
 * Whether following the link does something in the reader's name without a question, such as logging in with a
 * mailed link. What a link of the link-attribution service leads to shows only once it is followed.
 */
export function actsForMember(arrivedLink: string): boolean {
  const link = unwrapLink(arrivedLink);
  const route = parseDeepLink(link);
  return isBranchUrl(link) || route?.name === 'NewMember' || Boolean(route?.params.referralCode);
}
