interface PageExtras {
  /** Goes into the head, as markup. */
  css?: string;
  /** Goes behind the fragment, as markup. */
  script?: string;
}

/** A whole page around a fragment of HTML, whose addresses without a scheme get one. */
export function generateHtml(html: string, allowHttp: boolean, { css = '', script = '' }: PageExtras = {}) {
  const scheme = allowHttp ? 'http' : 'https';
  const withSchemes = html.replace(/(^|["'])\/\//g, (_match, quote: string) => `${quote}${scheme}://`);
  const body = allowHttp ? withSchemes : withSchemes.replace('http://', 'https://');
  return (
    '<!DOCTYPE html><html><head><meta charset="utf-8">' +
    `<meta name="viewport" content="width=device-width">${css}</head><body>${body}${script}</body></html>`
  );
}
