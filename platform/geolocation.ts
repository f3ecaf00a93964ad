import Geolocation from '@react-native-community/geolocation';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

export interface PositionOptions {
  enableHighAccuracy: boolean;
  /** Oldest position to accept, in milliseconds. */
  maximumAge: number;
  /** In milliseconds. */
  timeout: number;
}

Geolocation.setRNConfiguration({
  // Satellites alone give no position indoors. Phones without the Play services keep the system's own provider.
  locationProvider: 'playServices',
  // The app asks for the permission itself, with its own explanation first.
  skipPermissionRequests: true,
});

const POSITION_UNAVAILABLE = 2;

const ask = (options: PositionOptions): Promise<Coordinates> =>
  new Promise((resolve, reject) => {
    Geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, options);
  });

export const getCurrentPosition = (options: PositionOptions): Promise<Coordinates> =>
  ask(options).catch((error) => {
    // The system's own provider has no exact position for an app that may know only the approximate.
    if (!options.enableHighAccuracy || error?.code !== POSITION_UNAVAILABLE) throw error;
    return ask({ ...options, enableHighAccuracy: false });
  });
