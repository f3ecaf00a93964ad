import { getBundleId } from '../../Config/deviceIdentity';
import { encodeText } from '../../utilities/encodeText';

export type Payload = Record<string, unknown>;

/** The values as one text, for debug lines. */
export const joinObjectValues = (record: Payload): string =>
  Object.values(record)
    .map((value) => (value === null || value === undefined ? '' : String(value)))
    .join('/');

/** Everything that goes to the Piwik tracker passes here; it takes any text as it is. */
export const safeguardPayload = <Value>(value: Value): Value => value;

/** The address under which a screen with parameters is reported. */
export function getPiwikUrl(screenName: string, params: Payload): string {
  const query = Object.entries(params)
    .map(([key, value]) => `${encodeText(key)}=${encodeText(value ?? '')}`)
    .join('&');
  return `http://${getBundleId()}/${screenName}?${query}`;
}
