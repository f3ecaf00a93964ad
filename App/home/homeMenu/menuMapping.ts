/** Marks of the service for fixed and for default tabs. */
export const FIXED = 'APP_CHANNEL_FIXED';
export const DEFAULT = 'APP_CHANNEL_DEFAULT';

export const MenuActionType = {
  CATEGORY: 'CATEGORY',
  CUSTOM_URL: 'CUSTOM_URL',
  DEFINED_ACTION: 'DEFINED_ACTION',
  ISSUE: 'ISSUE',
  MY_CONTENT: 'MY_CONTENT',
  POPULAR: 'POPULAR',
  RECOMMEND: 'RECOMMEND',
  TAG: 'TAG',
  ZONE: 'ZONE',
} as const;
type MenuActionTypeValue = (typeof MenuActionType)[keyof typeof MenuActionType];

/** What a dynamic-menu or shortcut entry points at. */
export const CUSTOM_URL = 'CUSTOM_URL';
export const CATEGORY = 'CATEGORY';
export const TAG = 'TAG';
export const ZONE = 'ZONE';
export const LinkActionType = { CUSTOM_URL, CATEGORY, TAG, ZONE } as const;

export const WebViewChannelDataTypeOptions = { CHANNEL: 'CHANNEL', ZONE: 'ZONE' } as const;

/** One top tab of the home screen or of a channel. */
export type MenuItem = {
  id: number;
  name: string;
  actionType: MenuActionTypeValue;
  /** The id, page address or name that the action type calls for. */
  actionLink: string;
  children: MenuEntry[];
  desc: string;
};

/** A menu entry as the service sends it. */
export type MenuEntry = {
  id?: number;
  publishName?: string;
  name?: string;
  actionType?: string;
  actionLink?: string | number;
  channelIcon?: string;
  children?: MenuEntry[];
  desc?: string;
};

const DEFINED_ACTIONS: Partial<Record<string, MenuActionTypeValue>> = {
  app_suggest: MenuActionType.RECOMMEND,
  app_popular: MenuActionType.POPULAR,
  app_my_content: MenuActionType.MY_CONTENT,
};

/** The one category that is an issue. */
const ISSUE_CATEGORY_ID = '35';

function getActionType(serviceType: string, link: string | number): MenuActionTypeValue | undefined {
  switch (serviceType) {
    case MenuActionType.DEFINED_ACTION:
      return Object.hasOwn(DEFINED_ACTIONS, link) ? DEFINED_ACTIONS[link] : undefined;
    case MenuActionType.CATEGORY:
      return link === ISSUE_CATEGORY_ID ? MenuActionType.ISSUE : MenuActionType.CATEGORY;
    case MenuActionType.ISSUE:
    case MenuActionType.TAG:
    case MenuActionType.CUSTOM_URL:
    case MenuActionType.ZONE:
      return serviceType;
    default:
      return undefined;
  }
}

/** Entries that the app can't show are left out. */
export function mappingMenuItems(entries: MenuEntry[] | null | undefined): MenuItem[] {
  return (entries ?? []).flatMap((entry) => {
    const actionLink = entry.actionLink ?? '';
    const actionType = getActionType(entry.actionType ?? '', actionLink);
    if (!actionType) return [];
    return {
      id: entry.id ?? 0,
      name: entry.publishName ?? '',
      actionType,
      actionLink: String(actionLink),
      children: entry.children ?? [],
      desc: entry.desc ?? '',
    };
  });
}

export const mappingChannelsFromApi = (entries: MenuEntry[]) =>
  entries.length > 0 ? { menuItems: mappingMenuItems(entries) } : undefined;
