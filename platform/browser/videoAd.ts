import { buildConfig } from '../buildConfig';

interface VideoAd {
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
    // The local back end stands in for the ad server.
    const address = `${buildConfig.VIDEO_SERVICE_BASE_URL}/ads${new URL(vastUrl).search}`;
    const response = await fetch(address, {
      signal: AbortSignal.any([signal, AbortSignal.timeout(AD_TIMEOUT_MS)]),
    });
    const answer = new DOMParser().parseFromString(await response.text(), 'text/xml');
    const url = answer.querySelector('MediaFile')?.textContent?.trim();
    return url ? { id: answer.querySelector('Ad')?.id ?? '', url } : undefined;
  } catch {
    return undefined;
  }
}
