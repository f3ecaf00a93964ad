/*
 * Describes the reply that weatherApi asks for: '*' stands in for the varying keys, and `needed`
 * marks the temperature and icon parts of the current report.
 */
import { needed } from '../../utilities/keepShape';

const icon = { light: 'text', dark: 'text' } as const;

export const weatherReply = {
  rhrread: needed({
    temperature: needed({ data: needed([{ place: 'text', value: 'value' }]) }),
    icon: needed(['value']),
  }),
  warnsum: { '*': { code: 'text', actionCode: 'text' } },
  static: {
    content: {
      weathers: { '*': { icon, text: { default: 'text' } } },
      warningInfo: { '*': { icon } },
      warningPriority: ['text'],
    },
  },
} as const;
