const listeners = new Set<() => void>();

/** The listener runs whenever the reader asks for another try, of whatever. Gives the function that stops it. */
export function addRetryListener(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function reportRetry(): void {
  for (const listener of [...listeners]) listener();
}
