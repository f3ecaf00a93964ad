import { type ReactNode, useSyncExternalStore } from 'react';
import type { Persistor } from './persistor';

/** Draws nothing until the saved state is back: the boot splash stays up meanwhile. */
export function PersistenceGate({ persistor, children }: { persistor: Persistor; children: ReactNode }) {
  return useSyncExternalStore(persistor.subscribe, persistor.isRestored) ? children : null;
}
