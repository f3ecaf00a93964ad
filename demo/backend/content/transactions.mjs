import { seededRandom } from '../random.mjs';

const DAY_MS = 86_400_000;
const HONG_KONG_AHEAD_MS = 8 * 3_600_000;

/** The service writes Hong Kong's time: the app reads the month of an entry off this text. @param {number} at */
const toHongKongTime = (at) => new Date(at + HONG_KONG_AHEAD_MS).toISOString().replace('Z', '+08:00');

/** @type {[title: string, amount: number, direction: string][]} */
const RECENT = [
  ['每日簽到', 10, 'in'],
  ['換領海洋公園門票', 1200, 'freezing_out'],
  ['閱讀任務完成', 50, 'in'],
  ['換領咖啡優惠券', 300, 'out'],
  ['換領環保餐具套裝', 480, 'cancelled_out'],
  ['問卷調查：你心目中的理想公園', 120, 'in'],
  ['邀請朋友獎賞', 1000, 'in'],
  ['換領戲票', 880, 'out'],
];

/** @type {typeof RECENT} */
const USUAL = [
  ['每日簽到', 10, 'in'],
  ['閱讀任務完成', 50, 'in'],
  ['每日簽到', 10, 'in'],
  ['留言獲編輯精選', 80, 'in'],
  ['換領咖啡優惠券', 300, 'out'],
  ['街市網購物回贈', 36.5, 'in'],
];

/** What a keen reader earned and spent, newest first. @param {number} count */
export function createTransactions(count) {
  const { between, pick } = seededRandom(count);
  let at = Date.now() - 3_600_000;
  return Array.from({ length: count }, (_, index) => {
    const [title, amount, direction] = RECENT[index] ?? pick(USUAL);
    const transaction = {
      id: count - index,
      title,
      amount,
      direction,
      created_at: toHongKongTime(at),
    };
    at -= DAY_MS * between(0.4, 4.4);
    return transaction;
  });
}
