import { needed } from '../utilities/keepShape';

const reaction = {
  reactionId: needed('name'),
  reactionName: 'text',
  imgBeforeReactionUrl: 'text',
  imgAfterReactionUrls: 'text',
} as const;

const config = {
  mode: 'text',
  allowedReactions: [reaction],
  isRevocable: 'flag',
  upperLimitPerReaction: 'value',
  ctaMessage: 'text',
} as const;

export const configsReply = { configs: needed({ '*': config }) };

export const myReactionsReply = {
  reactions: needed({ '*': [{ reactionId: needed('name'), count: 'value' }] }),
};
