export interface Cookie {
  name: string;
  value: string;
}

export type Cookies = Record<string, Cookie>;

/** Reads a cookie header. Cookies without a name or a value are left out. */
export function parseCookies(header: string): Cookies {
  const cookies = header.split(';').flatMap((text): Cookie[] => {
    const [name, ...value] = text.trim().split('=');
    return name && value.join('=') ? [{ name, value: value.join('=') }] : [];
  });
  return Object.fromEntries(cookies.map((cookie) => [cookie.name, cookie]));
}
