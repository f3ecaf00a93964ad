/** npm runs this after every installation. */
import { readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';

const MAP_BUILD = '@hmscore/react-native-hms-map/android/build.gradle';
const LOCATION =
  '@react-native-community/geolocation/android/src/main/java/com/reactnativecommunity/geolocation/PlayServicesLocationManager.java';

const SHARE = 'react-native-share/android/src/main/java/cl/json/social/TargetChosenReceiver.java';

const LOCATION_CHANGES = [
  // All waiting requests share that field: when two overlapped, the answer to the later ended the app.
  ['removeLocationUpdates(mSingleLocationCallback);', 'removeLocationUpdates(this);'],
  // Before the first position "not available" is often said too: it is an answer only with location switched off.
  [
    /isLocationAvailable\(\)\) \{(?=\s*callbackHolder)/,
    'isLocationAvailable() && !isAnyProviderAvailable()) {',
  ],
  // Without an end, a search that finds nothing would go on for as long as the app runs.
  [
    'requestBuilder.setMaxUpdateAgeMillis(',
    'requestBuilder.setDurationMillis(locationOptions.timeout).setMaxUpdateAgeMillis(',
  ],
];

const SHARE_CHANGES = [
  // A receiver that is made while the app runs gets nothing that names its class: each share counted as cancelled.
  [
    /intent\.setClass\([^;]*TargetChosenReceiver\.class\);/,
    'intent.addFlags(Intent.FLAG_RECEIVER_FOREGROUND);',
  ],
];

function changeFile(file, change) {
  const target = path.join(root, 'node_modules', file);
  const old = readFileSync(target, 'utf8');
  const text = change(old);
  if (text === old) return;
  // A file of its own: npm and others may share the old one between several copies of the packages.
  writeFileSync(`${target}.new`, text);
  renameSync(`${target}.new`, target);
}

function changeTexts(file, changes) {
  changeFile(file, (text) =>
    changes.reduce((changed, [before, after]) => {
      if (changed.includes(after)) return changed;
      if (changed.split(before).length !== 2) {
        console.error(`${file} must hold this text once: ${before}`);
        process.exit(1);
      }
      return changed.replace(before, after);
    }, text),
  );
}

changeFile(MAP_BUILD, () =>
  readFileSync(path.join(root, 'tools/patches/react-native-hms-map.gradle'), 'utf8'),
);
changeTexts(LOCATION, LOCATION_CHANGES);
changeTexts(SHARE, SHARE_CHANGES);
