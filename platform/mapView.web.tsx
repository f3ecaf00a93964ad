import 'leaflet/dist/leaflet.css';
import { Browser, map as createMap, divIcon, marker, tileLayer } from 'leaflet';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { buildConfig } from './buildConfig';
import type { HuaweiMapProps, MapPlace, StandardMapProps } from './mapViewTypes';

export type * from './mapViewTypes';

const PIN =
  '<svg viewBox="0 0 24 36" width="28" height="42"><path fill="#e5342b" stroke="#fff" stroke-width="1.5" ' +
  'd="M12 1a11 11 0 0 0-11 11c0 8 11 23 11 23s11-15 11-23A11 11 0 0 0 12 1z"/><circle cx="12" cy="12" r="4" fill="#fff"/></svg>';

/** Draws the tiles of the host's own map service. */
export function StandardMap({ place, spanDegrees, style }: StandardMapProps) {
  const frameRef = useRef<View>(null);
  const { latitude, longitude } = place;
  useEffect(() => {
    const map = createMap(frameRef.current as unknown as HTMLElement, {
      attributionControl: false,
      // The page around the map keeps its wheel and its one finger.
      scrollWheelZoom: false,
      dragging: !Browser.mobile,
      zoomControl: false,
    });
    const half = spanDegrees / 2;
    map.fitBounds([
      [latitude - half, longitude - half],
      [latitude + half, longitude + half],
    ]);
    tileLayer(`${buildConfig.MAP_TILES_URL}/{z}/{x}/{y}.svg`, { minZoom: 9, maxZoom: 16 }).addTo(map);
    const icon = divIcon({ html: PIN, className: '', iconSize: [28, 42], iconAnchor: [14, 42] });
    marker([latitude, longitude], { icon, interactive: false }).addTo(map);
    return () => {
      map.remove();
    };
  }, [latitude, longitude, spanDegrees]);
  return <View ref={frameRef} style={[style, { zIndex: 0 }]} />;
}

/** No browser runs on a device's own map services. */
export const HuaweiMap = ({ place, style }: HuaweiMapProps) => (
  <StandardMap place={place as MapPlace} spanDegrees={0.1} style={style} />
);
