import { needed, withOneOf } from '../../utilities/keepShape';

const searchTab = {
  tabId: needed('name'),
  displayName: needed('name'),
  index: needed('name'),
  filters: 'text',
  hitsPerPage: 'value',
  listType: 'text',
} as const;

const meItem = { key: 'text', title: 'text', url: 'text' } as const;

// The lists of records in the app's configuration.
export const searchLists = { tabConfigs: [searchTab] } as const;
export const meLists = {
  operationItems: [{ ...meItem, title: needed('name') }],
  // A banner is a picture that its key names.
  serviceItems: [withOneOf(meItem, 'key', 'title', 'url')],
} as const;
