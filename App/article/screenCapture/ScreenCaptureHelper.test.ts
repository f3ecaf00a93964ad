/*
 * Checks which screen receives a screenshot and when the reader is asked for the photo permission.
 * The platform listener is mocked, so the tests catch the callback that the helper registers and
 * call it themselves. The helper keeps its state in the module, so the tests share it and their
 * order counts: the second one uses the callback caught during the first.
 */
import { ScreenCaptureUtil } from '../../../platform/screenCapture';
import { handleNoPermission, isGranted } from '../../design/permission/handleNoPermission';
import { getActiveRoute } from '../../shell/navigation/navigation';
import { ScreenCaptureHelper } from './ScreenCaptureHelper';

jest.mock('../../design/permission/handleNoPermission', () => ({
  PERMISSION_TYPES: { PHOTO: 'PHOTO' },
  handleNoPermission: jest.fn(),
  isGranted: jest.fn(),
}));
jest.mock('../../shell/navigation/navigation', () => ({ getActiveRoute: jest.fn() }));
jest.mock('../../../platform/screenCapture', () => ({ ScreenCaptureUtil: { startListener: jest.fn() } }));

let report: (event: object) => void;
jest.mocked(ScreenCaptureUtil.startListener).mockImplementation((listener) => {
  report = listener as typeof report;
});

const SHOT = { code: '200', uri: 'file://shot' };
/**
 * Puts a route in view, reports the event and waits a tick, because the listener is asynchronous
 * and awaits the permission check before it asks.
 */
const takeScreenshot = async (name: string, event: object = SHOT, articleId?: number) => {
  jest.mocked(getActiveRoute).mockReturnValue({ name, params: { articleId } } as never);
  report(event);
  await new Promise(process.nextTick);
};

it('gives screenshots to the content screen in view only', async () => {
  const [first, second] = [jest.fn(), jest.fn()];
  ScreenCaptureHelper.addScreenCaptureListener('ArticleDetail', 1, first);
  ScreenCaptureHelper.addScreenCaptureListener('ArticleDetail', 2, second);

  await takeScreenshot('ArticleDetail', SHOT, 2);
  // A link to the older screen has brought it back to the front.
  await takeScreenshot('ArticleDetail', SHOT, 1);
  // Home isn't a content screen, so neither callback runs.
  await takeScreenshot('Home');
  ScreenCaptureHelper.removeScreenCaptureListener('ArticleDetail', 2);
  // No screen is registered under the id 3, so this must leave the first registration in place.
  ScreenCaptureHelper.removeScreenCaptureListener('ArticleDetail', 3);
  await takeScreenshot('ArticleDetail', SHOT, 1);

  expect(second.mock.calls).toEqual([['file://shot']]);
  expect(first.mock.calls).toEqual([['file://shot'], ['file://shot']]);
});

it('asks once for the permission to read pictures, and on a content screen', async () => {
  jest.mocked(isGranted).mockResolvedValue(false);
  // The report on Home must not use up the single request. The first on IssueDetail asks, and the
  // second finds that the reader has been asked already.
  for (const route of ['Home', 'IssueDetail', 'IssueDetail']) await takeScreenshot(route, { code: '400' });
  expect(handleNoPermission).toHaveBeenCalledTimes(1);
});
