/** A service of the device took too long. It may still do what it was asked for. */
export class NoAnswerError extends Error {}
