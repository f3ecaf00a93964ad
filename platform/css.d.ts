/**
 * Lets TypeScript accept imports of style sheets, which it can't read itself.
 */
declare module '*.css';
