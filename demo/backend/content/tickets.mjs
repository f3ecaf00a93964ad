const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

/** @type {[name: string, scene: string][]} */
const SHOWS = [
  ['海濱草地音樂節', 'stage'],
  ['港島夜遊電車：講一個老香港故事，連導賞及紀念車票', 'tram'],
  ['陶藝工作坊', 'workshop'],
  ['機械人展覽', 'robot'],
  ['獨立電影放映會', 'cinema'],
  ['社區籃球決賽', 'stadium'],
  ['烘焙班：菠蘿包', 'dessert'],
];

/** The sessions that a member has tickets for: four to come, fifteen of the past. @param {string} origin */
export function createTicketOrders(origin) {
  const session = (/** @type {number} */ day, /** @type {number} */ index) => {
    const [eventName, scene] = SHOWS[index % SHOWS.length];
    const start = new Date(Date.now() + day * DAY_MS).setMinutes(30, 0, 0);
    return {
      sessionId: `session-${index}`,
      eventName,
      imageUrl: `${origin}/images/photo/${scene}/${8000 + index}-960x540.svg`,
      start: new Date(start).toISOString(),
      end: new Date(start + 2 * HOUR_MS).toISOString(),
      ticketCount: (index % 3) + 1,
    };
  };
  return [
    ...[2, 9, 23, 41].map((day, index) => session(day, index)),
    ...Array.from({ length: 15 }, (_, index) => session(-3 - index * 17, index + 4)),
  ];
}
