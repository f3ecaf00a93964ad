/** npm runs this after every installation. */
import { copyFileSync, renameSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';

const PATCHES = {
  'react-native-hms-map.gradle': '@hmscore/react-native-hms-map/android/build.gradle',
  'PlayServicesLocationManager.java':
    '@react-native-community/geolocation/android/src/main/java/com/reactnativecommunity/geolocation/PlayServicesLocationManager.java',
};

for (const [patch, file] of Object.entries(PATCHES)) {
  const target = path.join(root, 'node_modules', file);
  // A file of its own: npm and others may share the old one between several copies of the packages.
  copyFileSync(path.join(root, 'tools/patches', patch), `${target}.new`);
  renameSync(`${target}.new`, target);
}
