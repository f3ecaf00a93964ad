/*
 * Hands the network library's own Jest mock over as the whole module.
 */
import mock from '@react-native-community/netinfo/jest/netinfo-mock';

module.exports = mock;
