/*
 * Hands the clipboard library's own Jest mock over as the whole module.
 */
import mock from '@react-native-clipboard/clipboard/jest/clipboard-mock';

module.exports = mock;
