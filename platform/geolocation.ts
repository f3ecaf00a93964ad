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

// The app asks for the permission itself, with its own explanation first.
Geolocation.setRNConfiguration({ skipPermissionRequests: true });

export const getCurrentPosition = (options: PositionOptions): Promise<Coordinates> =>
  new Promise((resolve, reject) => {
    Geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, options);
  });
