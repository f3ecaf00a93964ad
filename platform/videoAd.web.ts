export interface VideoAd {
  id: string;
  /** The film itself. */
  url: string;
}

/** An ad must never keep the reader from the video. */
const AD_TIMEOUT_MS = 1500;

/** The first film that the ad server offers; nothing when it has none, fails or takes too long. */
export async function fetchVideoAd(
  vastUrl: string | undefined,
  signal: AbortSignal,
): Promise<VideoAd | undefined> {
  if (!vastUrl) return undefined;
  try {
    const response = await fetch(vastUrl, {
      signal: AbortSignal.any([signal, AbortSignal.timeout(AD_TIMEOUT_MS)]),
    });
    const answer = new DOMParser().parseFromString(await response.text(), 'text/xml');
    const url = answer.querySelector('MediaFile')?.textContent?.trim();
    return url ? { id: answer.querySelector('Ad')?.id ?? '', url } : undefined;
  } catch {
    return undefined;
  }
}
