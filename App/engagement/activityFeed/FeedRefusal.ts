/** The feed's token is missing, or the service takes it no more. */
export class FeedRefusal extends Error {}
