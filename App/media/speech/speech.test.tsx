/*
 * Tests the chain from an article's text through the player to the controls. The device is played
 * by hand: report emits the events that the native module would send, while the calls to RNTts are
 * merely counted. The tests share one TTSPlayer, so the state left by one is there in the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, NativeModules } from 'react-native';
import { Tracker } from '../../analytics/Tracker';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import { TTSBar } from './TTSBar';
import { TTSHeaderButton } from './TTSHeaderButton';
import { TTSPlayer } from './TTSPlayer';
import { getUtteranceTextFromArticle } from './utterance';

const { RNTts } = NativeModules;
/**
 * Wrapped in act so that the renders caused by a report are done before the next expectation.
 */
const report = (state: string, position?: number, eventType = 'onTtsProgress') =>
  act(() => DeviceEventEmitter.emit('onTtsEvent', { eventType, state, position }));
const token = (content: string) => ({ content });

it('reads titles, teasers, texts and questions, and nothing too short or too long', () => {
  // The quote stands for the kinds of block that aren't read, and the second question has no
  // answer.
  const blocks = [
    { blockType: 'text', htmlTokens: [[token('一')], [token('二')]] },
    { blockType: 'quote', htmlTokens: [[token('不讀')]] },
    {
      blockType: 'faq',
      questionsAndAnswers: [
        { question: { htmlTokens: [[token('問')]] }, answer: { htmlTokens: [[token('答')]] } },
        { question: { htmlTokens: [[token('再問')]] } },
      ],
    },
  ];
  // The title ends with 。, the teasers are joined by a comma, and so are the entries of the
  // blocks: 一, 二 and the questions. A question and its answer run together as 問答.
  expect(getUtteranceTextFromArticle({ title: '題', teaser: ['甲', '乙'], blocks })).toBe(
    '題。甲,乙一,二,問答,再問',
  );
  expect(getUtteranceTextFromArticle({ title: '題' })).toBe('題。');
  // Without any content just the 。 would remain, and a text of one character is too short.
  expect(getUtteranceTextFromArticle({})).toBeUndefined();
  // Missing paragraphs and tokens become empty entries instead of throwing: this block gives an
  // empty one, 一 and another empty one, and the question below adds a fourth.
  const withGaps = { htmlTokens: [null, [token('一'), null]] } as object;
  const noText = { question: { htmlTokens: null } } as object;
  expect(
    getUtteranceTextFromArticle({
      blocks: [
        { blockType: 'text', ...withGaps },
        { blockType: 'faq', questionsAndAnswers: [noText] },
      ],
    }),
  ).toBe('。,一,,');
  // 3999 characters and the 。 make exactly 4000, the longest text allowed; one more gives nothing.
  expect(getUtteranceTextFromArticle({ title: '長'.repeat(3999) })).toHaveLength(4000);
  expect(getUtteranceTextFromArticle({ title: '長'.repeat(4000) })).toBeUndefined();
});

it('follows what the device reports, and counts starts, resumptions and pauses', () => {
  const track = jest.spyOn(Tracker, 'trackEvent');
  TTSPlayer.setUtteranceParams(7, '0123456789', 'zh-CN');
  TTSPlayer.playAudio();
  // Asking to play doesn't move the state. INIT holds here because no earlier test has sent a
  // report.
  expect(TTSPlayer.getState()).toBe('INIT');
  report('PLAYING', 0);
  TTSPlayer.playAudio();
  report('PAUSED', 0.45);
  report('PLAYING', 0.45);
  // The state is a known one, but the event type isn't, so the player goes to ERROR.
  report('PLAYING', 0, 'something else');
  expect(TTSPlayer.getState()).toBe('ERROR');
  TTSPlayer.playAudio();

  // Three presses: from INIT and from ERROR they play, from PLAYING the second one pauses.
  expect(RNTts.playAudio).toHaveBeenCalledTimes(2);
  expect(RNTts.pauseAudio).toHaveBeenCalledTimes(1);
  // The pause at 0.45 of ten characters is tracked at position 4.
  expect(track.mock.calls.slice(0, 3).map(([, action, payload]) => [action, payload?.position])).toEqual([
    ['start', 0],
    ['pause', 4],
    ['resume', 4],
  ]);
});

it('shows the bar while something is read, in the language of the voice', async () => {
  const onLanguageChange = jest.fn();
  const bar = (language: 'zh-HK' | 'zh-CN') => (
    <>
      <TTSHeaderButton shouldShowReminder={false} onReminderDismissed={jest.fn()} />
      <TTSBar
        article={{ title: '題' } as ArticleRenderObject}
        defaultLanguage={language}
        onLanguageChange={onLanguageChange}
        onPressAudioControl={jest.fn()}
      />
    </>
  );
  // The player is still in ERROR from the test before, yet the button shows, since a control knows
  // no state until a report reaches it.
  render(bar('zh-HK'));
  // Lets promises started while mounting settle inside act.
  await act(async () => undefined);
  expect(screen.queryByLabelText('展開讀播控制')).toBeNull();

  report('PLAYING', 0);
  fireEvent.press(screen.getByLabelText('展開讀播控制'));
  fireEvent.press(screen.getByLabelText('廣東話'));
  expect(onLanguageChange).toHaveBeenCalledWith('zh-CN');
  expect(screen.getByLabelText('普通話')).toBeTruthy();
  // The press changed the language within the bar while the prop stayed zh-HK. The prop has to go
  // to zh-CN first, so that its return to zh-HK is a change the bar can follow.
  screen.rerender(bar('zh-CN'));
  screen.rerender(bar('zh-HK'));
  expect(screen.getByLabelText('廣東話')).toBeTruthy();

  fireEvent.press(screen.getByLabelText('停止讀播'));
  // Pressing stop reaches just the native module; the bar goes once the device reports.
  report('CANCEL');
  expect(screen.queryByLabelText('展開讀播控制')).toBeNull();
  report('NOT_ENOUGH_SPACE');
  expect(screen.queryByLabelText('讀播文章')).toBeNull();
  // The button is still subscribed while hidden, so a usable state brings it back.
  report('PREPARED');
  expect(screen.getByLabelText('讀播文章')).toBeTruthy();
});
