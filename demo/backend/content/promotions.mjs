/** Cards between the articles of a feed. @param {string} origin */
export function createPromotions(origin) {
  // The size is fixed in the address, so callers choose only scene and seed. Seeds here start at
  // 60_001, apart from those of the issues, which start at 50_000, and of the notifications, from
  // 63_001.
  const picture = (/** @type {string} */ scene, /** @type {number} */ seed) => ({
    url: `${origin}/images/photo/${scene}/${seed}-1600x900.svg`,
  });
  const unit = (
    /** @type {string} */ codeName,
    /** @type {string} */ displayName,
    /** @type {string} */ tagline,
    /** @type {string} */ icon,
  ) => ({
    codeName,
    displayName,
    tagline,
    iconUrl: `${origin}/images/icon/${icon}.svg`,
    appUrl: `zelo://service?name=${displayName}`,
  });
  const button = (/** @type {string} */ text, /** @type {string} */ appUrl) => ({ text, appUrl });

  /** @type {import('./feeds.mjs').FeedItem[]} */
  const promotions = [
    {
      type: 'imagePromotion',
      data: {
        type: 'imagePromotion',
        source: 'member',
        sourceId: 501,
        title: '新會員禮遇：首月閱讀賺雙倍積分',
        description: '每日簽到、讀文章、答問卷，積分可換咖啡、戲票和主題公園門票。',
        thumbnails: [picture('coffee', 60_001)],
        leftButton: button('了解更多', 'zelo://point'),
        rightButton: button('立即登記', 'zelo://membership?action=register'),
      },
      labels: [],
    },
    {
      type: 'multiTextFieldPromotion',
      data: {
        type: 'multiTextFieldPromotion',
        source: 'editor',
        sourceId: 502,
        title: '編輯部想聽你講',
        textFields: ['你每日搭咩車返工？', '三條問題，一分鐘完成。', ''],
        actionButton: button('填寫問卷', 'zelo://feedback'),
      },
      labels: [],
    },
    {
      type: 'titleOnlyPromotion',
      data: {
        type: 'titleOnlyPromotion',
        source: 'app',
        sourceId: 503,
        title: '開啟深色模式，夜晚睇新聞唔刺眼',
        actionButton: button('前往設定', 'zelo://setting'),
      },
      labels: [],
    },
  ];

  /** @type {import('./feeds.mjs').FeedItem[]} */
  const unitCards = [
    {
      type: 'businessUnit',
      id: 'tickets-81',
      data: {
        title: '海濱草地音樂節　早鳥票今日開售',
        description: '兩日一夜，十八組樂隊',
        thumbnails: [picture('stage', 60_010)],
        actionButton: button('買飛', `${origin}/web/events/81`),
        meta: unit('ticketing', '撲飛', '演唱會、展覽、工作坊', 'ticket'),
      },
      labels: [],
    },
    {
      type: 'businessUnit',
      id: 'shop-204',
      data: {
        title: '街坊之選：本地手工皂三件裝限時八折，買滿兩套免運費送到屋企',
        description: '',
        thumbnails: [picture('flower', 60_011)],
        actionButton: button('去睇睇', `${origin}/web/rewards/7305`),
        meta: unit('shop', '街市網', '支持本地小店', 'cart'),
      },
      labels: [],
    },
    {
      type: 'businessUnit',
      id: 'charity-12',
      data: {
        title: '一餐飯的距離：每月一百元支持社區飯堂',
        description: '上月已送出四萬份熱飯',
        thumbnails: [picture('dish', 60_012)],
        actionButton: button('捐款', `${origin}/web/charity/12`),
        meta: unit('charity', '同行基金', '把善意送到身邊', 'heart'),
      },
      labels: [],
    },
  ];
  // Kept as two lists, so a caller can place each at its own rhythm. Both hold FeedItems and so
  // fit as the extras of interleave. The unit cards carry an id on the item itself, while the
  // promotions have none there and are told apart by the sourceId in their data.
  return { promotions, unitCards };
}
