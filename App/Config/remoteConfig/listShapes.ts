import { needed } from '../../utilities/keepShape';

const searchTab = {
  tabId: needed('name'),
  displayName: needed('name'),
  index: needed('name'),
  // Without its filters a tab would find what isn't published yet.
  filters: needed('text'),
  hitsPerPage: 'value',
  listType: 'text',
} as const;

const meItem = { key: 'text', title: needed('name'), url: 'text' } as const;

// The lists of records in the app's configuration.
export const searchLists = { tabConfigs: [searchTab] } as const;
export const meLists = { operationItems: [meItem], serviceItems: [meItem] } as const;
