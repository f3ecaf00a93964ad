/**
 * Types the build configuration made for a back end's origin.
 */
export function demoBuildConfig(origin: string): Record<string, string>;
