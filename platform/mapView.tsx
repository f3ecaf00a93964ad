/** A map around one marked place. */
import HMSMap, { HMSMarker, MapTypes } from '@hmscore/react-native-hms-map';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { buildConfig } from './buildConfig';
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

/** Of the places that the service offers for its data, the one nearest to the readers. */
const DATA_LOCATION = 'SG';

let initialised: Promise<void> | undefined;
const initialise = () =>
  (initialised ??= HMSMap.module.initializer(buildConfig.HUAWEI_MAP_API_KEY ?? '', DATA_LOCATION));

/** For devices with Huawei's services, which may lack those that the standard map needs. */
export function HuaweiMap({ place, zoom, minZoom, maxZoom, style }: HuaweiMapProps) {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    initialise().then(() => setIsReady(true));
  }, []);
  // A map made before it has its key stays empty.
  if (!isReady) return <View style={style} />;
  return (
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
}
