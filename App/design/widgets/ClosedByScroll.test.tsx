import { act, render } from '@testing-library/react-native';
import { ClosedByScroll, noteScroll } from './ClosedByScroll';

it('closes once when the list is scrolled away, and not at the little scroll of a touch', async () => {
  const close = jest.fn();
  const scroll = (...offsets: number[]) => act(() => offsets.forEach(noteScroll));
  await scroll(0, 500);
  const { unmount } = await render(<ClosedByScroll onClose={close} />);
  await scroll(500, 520, 490);
  expect(close).not.toHaveBeenCalled();
  await scroll(450, 400, 300);
  expect(close).toHaveBeenCalledTimes(1);
  await unmount();
  await render(<ClosedByScroll onClose={close} />);
  await scroll(300, 310);
  expect(close).toHaveBeenCalledTimes(1);
});
