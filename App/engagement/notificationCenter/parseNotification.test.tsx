/*
 * Checks the way from a group of activities, as the service sends it, to the entry a list shows.
 * Most cases build a group with the helpers, run it through the parser and compare one part of the
 * result: names, message or time. An activity of version 2.0 takes the newer path and one without
 * a version the legacy path, so both formats are covered. The last test covers the later step that
 * turns a message and its values into text pieces.
 */
import { renderAsync, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { distanceFromNow } from '../../utilities/dateTime';
import { keepShape } from '../../utilities/keepShape';
import type { NotificationActivity } from './notificationGroup';
import { notificationsReply } from './notificationReply';
import { parseNotificationActivityData } from './parseNotification';
import { transformMessage } from './transformMessage';

/**
 * The given fields are spread last, so a case can override the count or the time that stands here.
 */
const parse = (activities: NotificationActivity[], fields = {}) =>
  parseNotificationActivityData({
    id: 'g1',
    actor_count: activities.length,
    is_read: false,
    is_seen: true,
    updated_at: '2024-05-01T00:00:00.123456',
    activities,
    ...fields,
  });
const by = (...names: unknown[]) =>
  names.map((ActorName) => ({ version: '2.0', data: { zh_hk: { ActorName } } }) as NotificationActivity);

// The names count, not the activities: in the third row 甲 comes twice and one name is absent, so
// three remain, two are shown and one is counted. In the last row a count of 1 leaves the first
// activity's values as they are.
test.each([
  [['甲'], 1, '甲'],
  [['甲', '乙'], 2, '甲 及 乙'],
  [['甲', '乙', '甲', undefined, '丙'], 3, '甲、乙 和 另外 1人'],
  [['甲', '乙', '丙', '丁'], 4, '甲、乙 和 另外 2人'],
  [['甲', '乙'], 1, '甲'],
])('the actors %j, counted as %i', (names, actor_count, expected) => {
  expect(parse(by(...names), { actor_count }).data).toEqual({ ActorName: expected });
});

const TITLE = '十二個字的標題一共十二字';
// Without a version these go through the legacy parser. A title of twelve characters stays whole
// for code 3 but is cut after ten for code 6. The empty messages are for details that are missing
// or a code that gives no text.
test.each<[string, NotificationActivity[]]>([
  ['甲回應了你的評論：早晨', [{ actionCode: 1, actorName: '甲', parentContent: '早晨' }]],
  [
    `甲 和 另外 1人也評論了：${TITLE}`,
    [{ actionCode: 3, actorName: '甲', title: TITLE }, { actorName: '乙' }],
  ],
  ['你的一位朋友 剛剛發布了一篇精彩帖文', [{ actionCode: 5 }]],
  [
    '甲對你的帖文 “十二個字的標題一共十...” 鼓勵共4次',
    [{ actionCode: 6, actorName: '甲', title: TITLE, clapCount: 4 }, { actorName: '甲' }],
  ],
  ['', [{ actionCode: 6, actorName: '甲', title: TITLE }]],
  ['$&回應了你的帖文 “$1”', [{ actionCode: 7, actorName: '$&', title: '$1' }]],
  ['', [{ actionCode: 8 }]],
  ['', [{ version: '2.0' }]],
])('the message "%s"', (message, activities) => {
  expect(parse(activities).message).toBe(message);
});

test.each([
  ['2024-05-01T00:00:00.123456', '2024-05-01T00:00:00.123Z'],
  ['2024-05-01T08:00:00+08:00', '2024-05-01T00:00:00.000Z'],
])('%s is the time %s', (updated_at, expected) => {
  // Both formats must give the same time, because it is set after the format's own fields are
  // spread.
  for (const version of ['2.0', undefined]) {
    expect(new Date(parse([{ version }], { updated_at }).updatedAt).toISOString()).toBe(expected);
  }
});

test.each([
  [{ zh_hk: '你好', en: 'Hello' }, '你好'],
  [{ en: 'Hello' }, 'Hello'],
])('of the texts %j shows %s', (contents, expected) => {
  expect(parse([{ version: '2.0', contents }]).message).toBe(expected);
});

test('what a notification tells in another form is read or left out', () => {
  const sent = {
    id: 12,
    is_read: 'false',
    is_seen: 'true',
    updated_at: 'yesterday',
    activities: [{ version: '2.0', data: { zh_hk: { who: '甲', what: { id: 1 } } } }],
  };
  // The reply is shaped first, as the parser compares ids and flags no further: the number 12 has
  // to arrive as the text '12'.
  const [group] = keepShape({ results: [sent] }, notificationsReply)?.results ?? [];
  const entry = parseNotificationActivityData(group as never);
  expect(entry).toMatchObject({ id: '12', isRead: false, isSeen: true, data: { who: '甲' } });
  expect(entry.data).not.toHaveProperty('what');
  expect(distanceFromNow(entry.updatedAt, 'yyyy')).toBe('');
});

test('values stand in bold in the message, and a place without a value stays as written', async () => {
  // The value holds '$&', which a plain replacement string would expand to the matched text; it
  // must come out unchanged.
  const pieces = transformMessage('{who}讚好了{what}，{who}', { who: '$& 甲', other: 1 });
  await renderAsync(<Text testID="message">{pieces}</Text>);
  expect(screen.getByTestId('message')).toHaveTextContent('$& 甲讚好了{what}，$& 甲');
  expect(screen.getAllByText('$& 甲')).toHaveLength(2);
});
