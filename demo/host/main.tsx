// A chunk of its own: what was saved is read while the browser still loads the app.
import '../../platform/openStorage';

import('./runApp');
