/*
 * Describes the fields that `reactionApi` takes from the service's replies; '*' stands where the
 * keys vary, such as the target ids of `myReactionsReply`.
 */
import { needed } from '../utilities/keepShape';

const reaction = {
  reactionId: needed('id'),
  reactionName: 'text',
  imgBeforeReactionUrl: 'text',
  imgAfterReactionUrls: 'text',
} as const;

const config = {
  mode: 'text',
  allowedReactions: [reaction],
  isRevocable: 'flag',
  upperLimitPerReaction: 'number',
  ctaMessage: 'text',
} as const;

export const configsReply = { configs: { '*': config } } as const;

export const myReactionsReply = {
  reactions: { '*': [{ reactionId: needed('id'), count: 'number' }] },
} as const;
