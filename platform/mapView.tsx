/** A map around one marked place. */
import HMSMap, { HMSMarker, MapTypes } from '@hmscore/react-native-hms-map';
import MapView, { Marker } from 'react-native-maps';
import type { HuaweiMapProps, StandardMapProps } from './mapViewTypes';

export type * from './mapViewTypes';

export const StandardMap = ({ place, spanDegrees, style }: StandardMapProps) => (
  <MapView
    initialRegion={{ ...place, latitudeDelta: spanDegrees, longitudeDelta: spanDegrees }}
    style={style}
  >
    <Marker coordinate={place} />
  </MapView>
);

const CAMERA_MS = 1000;
const CAMERA_BEARING_DEGREES = 10;
const CENTER_POINT = { x: 10, y: 10 };

/** For devices with Huawei's services, which may lack those that the standard map needs. */
export const HuaweiMap = ({ place, zoom, minZoom, maxZoom, style }: HuaweiMapProps) => (
  <HMSMap
    mapType={MapTypes.NORMAL}
    camera={{ target: place, zoom, bearing: CAMERA_BEARING_DEGREES }}
    useAnimation
    animationDuration={CAMERA_MS}
    minZoomPreference={minZoom}
    maxZoomPreference={maxZoom}
    pointToCenter={CENTER_POINT}
    zoomControlsEnabled={false}
    style={style}
  >
    <HMSMarker coordinate={place} />
  </HMSMap>
);
