/**
 * @typedef {{id: string, actor_count: number, is_read: boolean, is_seen: boolean, updated_at: string, activities: object[]}} NotificationGroup
 * @typedef {{style?: number, icon?: string, title?: string, text: string, data?: Record<string, unknown>, more?: string[], images?: {isVideo: boolean, url: string}[], url?: string}} NotificationText
 */

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * What a member finds in the notification centre: one of every style, new and old, and older kinds.
 * @param {string} origin @param {import('./catalogue.mjs').Article[]} articles
 * @returns {NotificationGroup[]}
 */
export function createNotifications(origin, articles) {
  const photo = (/** @type {string} */ scene, /** @type {number} */ seed, isVideo = false) => ({
    isVideo,
    url: `${origin}/images/photo/${scene}/${seed}-400x400.svg`,
  });
  const [first, second, third] = articles;
  const link = (/** @type {typeof first} */ { articleId }) => `zelo://article?id=${articleId}`;
  const cover = (/** @type {typeof first} */ { source }) => photo(source.story.scene, 63_001);

  /** @type {[number, NotificationText][]} */
  const texts = [
    [
      2 * MINUTE,
      {
        style: 2,
        icon: 'reply',
        text: '{ActorName}回應了你的評論：「上星期我都去過，早啲去少啲人。」',
        data: { ActorName: '阿明' },
        more: ['樂兒', '海傍散步的人'],
        images: [cover(first)],
        url: link(first),
      },
    ],
    [
      35 * MINUTE,
      {
        style: 1,
        icon: 'walletCoupon',
        title: '咖啡優惠券快將到期',
        text: '你有一張「手沖咖啡買一送一」優惠券，將於 3 日後到期。',
        data: { buttonText: '立即使用' },
        url: 'zelo://coupon/home/skus',
      },
    ],
    [
      3 * HOUR,
      {
        style: 3,
        icon: 'event',
        text: '你追蹤的頻道有新文章：',
        data: { refName: second.title },
        images: [cover(second)],
        url: link(second),
      },
    ],
    [
      9 * HOUR,
      {
        style: 4,
        icon: 'like',
        text: '{ActorName}讚好了你收藏的相片',
        data: { ActorName: '小風' },
        more: ['阿澄'],
        images: [
          photo('harbour', 63_010),
          photo('dish', 63_011, true),
          photo('street', 63_012),
          photo('pet', 63_013),
        ],
        url: link(third),
      },
    ],
    [
      DAY,
      {
        style: 5,
        icon: 'member',
        text: '{ActorName}開始追蹤你',
        data: { ActorName: '編輯部', isVerified: true },
        images: [photo('portrait', 63_020)],
        url: 'zelo://tab?name=我的',
      },
    ],
    [
      3 * DAY,
      {
        style: 6,
        icon: `${origin}/images/icon/star.svg`,
        text: '#周末好去處 有 12 篇新帖文',
        images: [photo('mountain', 63_030)],
        url: 'zelo://tab?name=主頁',
      },
    ],
    [6 * DAY, { icon: 'general', title: '系統維護通知', text: '會員服務將於星期日凌晨 2 時至 4 時暫停。' }],
    [
      9 * DAY,
      {
        style: 1,
        icon: 'point',
        title: '積分入帳',
        text: '完成問卷調查，獲得 120 積分。',
        url: 'zelo://point',
      },
    ],
    [12 * DAY, { style: 6, icon: 'general', text: '#香港味道 本月最受歡迎標籤' }],
  ];

  const groups = texts.map(([age, { data, more = [], text, title, ...rest }], index) => ({
    id: `notification-${index + 1}`,
    actor_count: 1 + more.length,
    is_read: index > 5,
    is_seen: index > 5,
    // As the service writes it: UTC, in microseconds, without a time zone.
    updated_at: new Date(Date.now() - age).toISOString().replace('Z', '000'),
    activities: [data, ...more.map((ActorName) => ({ ActorName }))].map((values) => ({
      version: '2.0',
      contents: { zh_hk: text },
      ...(title && { titles: { zh_hk: title } }),
      ...(values && { data: { zh_hk: values } }),
      ...rest,
    })),
  }));
  const older = {
    id: 'notification-older',
    actor_count: 1,
    is_read: true,
    is_seen: true,
    updated_at: new Date(Date.now() - 20 * DAY).toISOString().slice(0, 19),
    activities: [
      {
        actionCode: 4,
        actorName: '阿明',
        parentContent: '寫得好好，支持！',
        objectUrl: `https://zelo.example/article/${third.articleId}`,
        objectImgUrl: cover(third).url,
        deepLink: link(third),
      },
    ],
  };
  return [...groups, older];
}
