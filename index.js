/*
 * Loads storage and URL modules before App, starts the request recorder, registers the app.
 */
import './platform/openStorage';
import './platform/url';
import { AppRegistry } from 'react-native';
import { App } from './App/shell/App';
import { startRequestRecorder } from './platform/requestRecorder';

startRequestRecorder();
AppRegistry.registerComponent('zelo_rn', () => App);
