import { type Coordinates, getCurrentPosition } from '../../platform/geolocation';

/** Stands for "no position found". */
export const defaultLocation: Coordinates = { latitude: 0, longitude: 0 };

const MAXIMUM_AGE_MS = 10_000;
const TIMEOUT_MS = 15_000;

let pending: Promise<Coordinates> | undefined;

/**
 * Always gives a location. Callers make sure of the permission first.
 * Those who ask while a position is looked for share it, each with the whole time to wait.
 */
export function getGeolocation(): Promise<Coordinates> {
  pending ??= getCurrentPosition({
    enableHighAccuracy: true,
    maximumAge: MAXIMUM_AGE_MS,
    timeout: TIMEOUT_MS,
  });
  const position = pending;
  return new Promise((resolve) => {
    const finish = (location: Coordinates) => {
      clearTimeout(timer);
      if (pending === position) pending = undefined;
      resolve(location);
    };
    // The platform may never answer.
    const timer = setTimeout(() => finish(defaultLocation), TIMEOUT_MS);
    position.then(
      ({ latitude, longitude }) => finish({ latitude, longitude }),
      () => finish(defaultLocation),
    );
  });
}
