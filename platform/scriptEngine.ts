/** Whether the app runs on its own engine, for which its code was compiled ahead. */
export const isOptimisedEngine = (): boolean => 'HermesInternal' in globalThis;
