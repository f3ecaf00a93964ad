import { decodeURIComponentSafely, isHttpProtocol, parseLink } from './webLink';

/** The phone's own files and the data of its apps are no page's business. */
const PRIVATE_SCHEMES = ['file:', 'content:'];

/**
 * The links that an `intent:` address stands for, in the order to try them: that of the app it asks for, then the
 * page for phones without the app. As in a browser, no page chooses what else of an app is started. Nothing for any
 * other address.
 */
export function readIntentLink(address: string): string[] | undefined {
  if (!/^intent:/i.test(address)) return undefined;
  const [, target = '', options = ''] = address.match(/^intent:(.*)#Intent;(.*)$/i) ?? [];
  const getOption = (name: string) => {
    const option = options.split(';').find((text) => text.startsWith(`${name}=`));
    return option && decodeURIComponentSafely(option.slice(name.length + 1));
  };
  const scheme = getOption('scheme');
  const link = scheme ? `${scheme}:${target}` : target;
  const protocol = parseLink(link)?.protocol;
  const page = getOption('S.browser_fallback_url');
  return [
    ...(protocol && !PRIVATE_SCHEMES.includes(protocol) ? [link] : []),
    ...(page && isHttpProtocol(page) ? [page] : []),
  ];
}
