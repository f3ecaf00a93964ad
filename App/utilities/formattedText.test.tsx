/*
 * Checks both steps of formatted text: the split into pieces, and the elements drawn from them
 * with what a press does. The module that opens addresses is mocked, so a press only records the
 * call.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { openURL } from '../shell/navigation/navigation';
import { formattedTextViewParser, splitFormattedText } from './formattedText';

jest.mock('../shell/navigation/navigation', () => ({ openURL: jest.fn() }));

const TEXT =
  '推薦<fm-clr:#ff3824><fm-nav:B>*</fm-nav></fm-clr><fm-nav:MyPoint>積分</fm-nav><fm-lnk:https://a.test/?b=1>條款</fm-lnk>。';

test('splits into pieces; tags inside a span stand as written', () => {
  expect(splitFormattedText(TEXT)).toEqual([
    { kind: 'plain', text: '推薦' },
    { kind: 'colour', text: '<fm-nav:B>*</fm-nav>', colour: '#ff3824' },
    { kind: 'screen', text: '積分', routeName: 'MyPoint' },
    { kind: 'webLink', text: '條款', url: 'https://a.test/?b=1' },
    { kind: 'plain', text: '。' },
  ]);
});

// In turn: no closing tag, a colour that isn't six hex digits, a tag cut off before its `>`, and
// an unknown kind.
test.each(['<fm-clr:#ff3824>*', '<fm-clr:red>*</fm-clr>', '<fm-lnk:https://a.test', '<fm-xyz:1>a</fm-xyz>'])(
  'shows %s as plain text',
  (rest) => {
    expect(splitFormattedText(`前${rest}`)).toEqual([
      { kind: 'plain', text: '前' },
      { kind: 'plain', text: rest },
    ]);
  },
);

test('links open their screen or address', async () => {
  const navigation = { navigate: jest.fn() };
  const { rerender } = await render(<Text>{formattedTextViewParser(TEXT, navigation)}</Text>);

  await fireEvent.press(screen.getByText('積分'));
  expect(navigation.navigate).toHaveBeenCalledWith('MyPoint');
  await fireEvent.press(screen.getByText('條款'));
  expect(openURL).toHaveBeenCalledWith('https://a.test/?b=1');

  // Without navigation the screen piece is a bare string inside the outer text, so no element has
  // it as its whole content.
  await rerender(<Text>{formattedTextViewParser(TEXT)}</Text>);
  expect(screen.queryByText('積分')).toBeNull();
});
