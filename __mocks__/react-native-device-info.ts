/*
 * Hands the device library's own Jest mock over as the whole module.
 */
import mock from 'react-native-device-info/jest/react-native-device-info-mock';

module.exports = mock;
