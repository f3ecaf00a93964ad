/*
 * Checks that the screens are hidden from accessibility while an alert is open and heard again
 * afterwards: alerts are opened through the store, two are answered by a press, and one is removed
 * with its view.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PopUpAlert } from '../../design/popUpAlert/PopUpAlert';
import { openPopUpAlert } from '../../design/popUpAlert/popUpAlertState';
import { Screens } from './Screens';
import { renderShell } from './shellTestSupport';

it('is heard again once the last alert has gone, also one that failed', async () => {
  const home = (
    <Screens>
      <Text>home</Text>
    </Screens>
  );
  const { redraw, store } = await renderShell(
    <>
      {home}
      <PopUpAlert />
    </>,
  );
  const isHeard = () => screen.queryByText('home', { includeHiddenElements: false }) !== null;
  const open = (alertName: string) =>
    act(async () => store.dispatch(openPopUpAlert({ alertName, positiveText: 'yes' })));
  const answer = (alertName: string) =>
    fireEventAsync.press(screen.getByLabelText(`${alertName}-positive-button`));

  await open('first');
  expect(isHeard()).toBe(false);
  await answer('first');
  await open('second');
  expect(isHeard()).toBe(false);
  await answer('second');
  expect(isHeard()).toBe(true);

  // This one is never answered: the redraw takes PopUpAlert away while its alert is open, and the
  // cover has to go with it.
  await open('third');
  await redraw(home);
  expect(isHeard()).toBe(true);
});
