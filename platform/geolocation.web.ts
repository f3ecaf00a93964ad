/*
 * Asks the browser for the position once and turns its success and failure callbacks into a
 * promise.
 */
import type { Coordinates, PositionOptions } from './geolocation';

export type { Coordinates, PositionOptions };

export const getCurrentPosition = (options: PositionOptions): Promise<Coordinates> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, options);
  });
