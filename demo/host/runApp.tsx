import './phoneControls';
import { AppRegistry } from 'react-native';
import '../../index.js';

AppRegistry.runApplication('zelo_rn', { rootTag: document.getElementById('root') });
