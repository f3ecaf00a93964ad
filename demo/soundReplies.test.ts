/*
 * Checks that the reply shapes used across the app let sound replies through unchanged. Each row
 * of the table gives a title, a shape and a sample reply, and one test body runs the sample
 * through keepReply and compares the result with what went in. The samples lean on the edges of
 * what is allowed: empty texts, absent fields, empty lists, and numbers that come as text. The
 * shapes are the app's own, so one made too strict fails here under the title of its row. To cover
 * another shape, add a row; neither a store nor a backend is involved.
 */
import { notificationsReply } from '../App/engagement/notificationCenter/notificationReply';
import { messagesReply } from '../App/engagement/promptMessages/promptReplies';
import { homeMenuReply } from '../App/home/homeMenu/menuReply';
import { serviceMenuPage, shortcutPage } from '../App/home/services/contentPages';
import { weatherReply } from '../App/home/weather/weatherReply';
import { cardReply } from '../App/Modules/ConnectAppWidget/cardReply';
import { balancesReply, transactionsReply } from '../App/member/points/pointReplies';
import { ticketsReply } from '../App/member/tickets/ticketsReply';
import { zoneItem } from '../App/member/zone/memberZoneReplies';
import { followedChannelsReply, simpleBookmarksReply } from '../App/personal/personalReplies';
import { searchHit } from '../App/search/searchReplies';
import { profileReply } from '../App/session/sessionReplies';
import { configsReply } from '../App/stories/reactionReplies';
import { keepReply, type Shape } from '../App/utilities/keepShape';

/**
 * The two items differ on purpose: the first has a text as actionLink, an empty desc and an empty
 * list of children, the second a number as actionLink and neither of the other fields. Both rows
 * for the home menu use them, once inside a data record and once without it.
 */
const menuItems = [
  {
    id: 1,
    publishName: '推薦',
    actionType: 'DEFINED_ACTION',
    actionLink: 'app_suggest',
    children: [],
    desc: '',
  },
  { id: 2, publishName: '港聞', actionType: 'CATEGORY', actionLink: 2 },
];
/**
 * Shared by the points and the history of points. The amount is a fractional number here, while
 * balance_amount in the points row is the text '1200', so the shapes have to take both forms.
 */
const transaction = { id: 7, title: '', amount: 12.9, direction: 'in', created_at: '2024-05-17T10:00:00Z' };
/**
 * Has every text present but empty. The shortcut row adds additionalData to it and the service
 * menu row uses it as it stands, while the row without titles and pictures leaves the fields out
 * altogether.
 */
const service = { id: 1, title: '撲飛', image: '', url: '', isPopUp: false, remarks: '' };

/** What the services send in their own words, with texts left empty where they may be. */
test.each<[string, Shape, unknown]>([
  ['home menu', homeMenuReply, { data: { items: menuItems } }],
  ['home menu without a record round it', homeMenuReply, { items: menuItems }],
  [
    'shortcuts',
    shortcutPage,
    {
      data: {
        'zelo:shortcut': { items: [{ ...service, additionalData: { linkAction: 'ZONE', linkId: '123' } }] },
        'zelo:pinnedShortcut': { items: [] },
      },
    },
  ],
  [
    'service menu',
    serviceMenuPage,
    { data: { 'zelo:menu:service': { items: [service] }, 'zelo:menu:banner': { items: [] } } },
  ],
  [
    'service menu without titles and pictures',
    serviceMenuPage,
    {
      data: {
        'zelo:menu:service': { items: [{ id: 1, image: 'a.png' }] },
        'zelo:menu:banner': { items: [{ id: 2, url: 'https://zelo.example' }] },
      },
    },
  ],
  [
    'weather without warnings',
    weatherReply,
    {
      rhrread: { temperature: { data: [{ place: '京士柏', value: '21' }] }, icon: [50] },
      warnsum: {},
      static: {
        content: { weathers: { 50: { icon: { light: 'a' } } }, warningInfo: {}, warningPriority: [] },
      },
    },
  ],
  ['service cards of content without any', cardReply, {}],
  [
    'notifications',
    notificationsReply,
    {
      results: [
        {
          id: 'g1',
          actor_count: 2,
          is_read: false,
          updated_at: '2024-05-01T00:00:00.123456',
          activities: [
            {
              version: '2.0',
              contents: { zh_hk: '{ActorName}回應了你' },
              data: { zh_hk: { ActorName: '甲', isVerified: true } },
              images: [{ isVideo: false, url: '' }],
              style: 2,
            },
          ],
        },
        { id: 'g2', updated_at: '2024-05-01T00:00:00', activities: [{ actionCode: 1, clapCount: 0 }] },
      ],
    },
  ],
  [
    'prompt messages',
    messagesReply,
    {
      messages: [
        { id: 'p1', body: '', icon: '', actions: [], displayScopes: [{ type: 'app_start', scopes: [] }] },
      ],
    },
  ],
  ['points', balancesReply, { balance_amount: '1200', has_binding_phone: true, transactions: [transaction] }],
  ['points of a member without any', balancesReply, { has_binding_phone: true }],
  [
    'history of points',
    transactionsReply,
    { pagination: { current_page: 1, last_page: 3 }, data: [transaction] },
  ],
  [
    'tickets',
    ticketsReply,
    { pageInfo: { hasNext: true }, data: [{ sessionId: 's1', eventName: '', ticketCount: 2 }] },
  ],
  [
    'offer',
    zoneItem,
    { id: 1, title: '咖啡', exchange_type: 3, points: '12000', cash: '120', button_text: '' },
  ],
  ['profile', profileReply, { account_id: 123, phone: '91234567', promotion: true, child_under_18: false }],
  ['bookmarks', simpleBookmarksReply, { items: [{ id: 1234, type: 'zelopgc_article' }] }],
  ['followed channels', followedChannelsReply, { zone: [1, 2], category: [] }],
  ['search hit', searchHit, { objectID: 'a1', id: '1', title: '颱風', video_length: 0, is_featured: false }],
  [
    'reaction settings',
    configsReply,
    {
      configs: {
        pgc: { mode: 'multiplePick1', isRevocable: true, allowedReactions: [{ reactionId: 'like' }] },
      },
    },
  ],
])('%s: a sound reply is kept whole', (_name, shape, reply) => {
  // toEqual takes a property that is undefined for an absent one, so a shape may return an absent
  // field as undefined. A lost entry or a changed value still fails: if the ticket with the empty
  // eventName were dropped, data would be [] instead of a list of one.
  expect(keepReply(reply, shape)).toEqual(reply);
});
