import { needed } from '../../utilities/keepShape';

const card = {
  id: needed('value'),
  title: 'text',
  description: 'text',
  image: 'text',
  serviceIcon: 'text',
  serviceName: 'text',
  serviceColor: 'text',
  buttonText: 'text',
  url: 'text',
  isPopUp: 'flag',
} as const;

/** Most content has no cards: then there is no data. */
export const cardReply = { data: { serviceName: 'text', destinations: [card] } } as const;
