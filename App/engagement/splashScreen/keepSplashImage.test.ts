/*
 * Runs the splash picture listener in a real store with file access and downloads mocked, and
 * checks the state and the removed files for each kind of configuration.
 */
import { files } from '../../../platform/files';
import { createAppStore } from '../../shell/store/createAppStore';
import './keepSplashImage';
import * as splashScreenFile from './splashScreenFile';
import { fetchedSplashScreenConfig, initialState, updateSplashScreen } from './splashScreenState';

const OLD = { isEnabled: true, imagePath: 'old.png', size: { width: 1, height: 2 } };
/**
 * The query stays part of the name, since everything after the last slash is kept.
 */
const NEW = { isEnabled: true, imagePath: 'new.png?a=1', size: { width: 3, height: 4 } };
const image = 'https://zelo.example/new.png?a=1';

// Each row gives the configuration, whether the download succeeds (any number but 0), the state
// expected and the names of the files removed.
test.each([
  ['a new picture replaces the old one', { image }, 10, NEW, ['old.png']],
  ['a failed download changes nothing', { image }, 0, OLD, ['new.png?a=1']],
  ['no picture removes the old one', null, 0, initialState, ['old.png']],
  ['the same picture is kept', { image: 'https://other.example/old.png' }, 0, { ...OLD, size: NEW.size }, []],
])('%s', async (_case, config, written, expected, removed) => {
  const { store } = createAppStore();
  store.dispatch(updateSplashScreen(OLD));
  jest.spyOn(splashScreenFile, 'getImageSize').mockResolvedValue(NEW.size);
  jest
    .spyOn(splashScreenFile, 'downloadSplashImage')
    .mockImplementation(async () => (written ? NEW.size : null));
  // Every file counts as present, so each removal asked for reaches `remove`.
  jest.spyOn(files, 'exists').mockResolvedValue(true);
  const remove = jest.spyOn(files, 'remove').mockResolvedValue();
  store.dispatch(fetchedSplashScreenConfig(config));
  // The listener works asynchronously after the dispatch, so the test gives it time to finish.
  await new Promise((resolve) => setTimeout(resolve, 20));
  // `toEqual` passes over undefined fields, so the unset `start` and `end` need no mention in the
  // rows.
  expect(store.getState().splashScreen).toEqual(expected);
  expect(remove.mock.calls.flat()).toEqual(removed.map(splashScreenFile.getSplashScreenFullPath));
});
