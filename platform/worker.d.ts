/**
 * Types each import ending in ?worker as a ready Worker class.
 */
declare module '*?worker' {
  export default class BundledWorker extends Worker {
    constructor(options?: { name?: string });
  }
}
