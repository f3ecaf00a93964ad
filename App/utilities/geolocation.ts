import { type Coordinates, getCurrentPosition } from '../../platform/geolocation';

/** Stands for "no position found". */
export const defaultLocation: Coordinates = { latitude: 0, longitude: 0 };

const MAXIMUM_AGE_MS = 10_000;
const TIMEOUT_MS = 15_000;

/** Always gives a location. Callers make sure of the permission first. */
export function getGeolocation(): Promise<Coordinates> {
  return new Promise((resolve) => {
    // The platform's own limit stands still while a permission question is left open.
    const timer = setTimeout(() => resolve(defaultLocation), TIMEOUT_MS);
    getCurrentPosition({ enableHighAccuracy: true, maximumAge: MAXIMUM_AGE_MS, timeout: TIMEOUT_MS })
      .then(({ latitude, longitude }) => resolve({ latitude, longitude }))
      .catch(() => resolve(defaultLocation))
      .finally(() => clearTimeout(timer));
  });
}
