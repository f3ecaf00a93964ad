import { storage } from './storage';

// Imported before the app: the storage opens while the app's modules are evaluated.
storage.open();
