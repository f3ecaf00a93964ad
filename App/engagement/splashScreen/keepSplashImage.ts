/*
 * Keeps the saved splash picture in step with the remote configuration. Each
 * `fetchedSplashScreenConfig` runs `keepImage`, which downloads, measures or removes files and
 * returns the state to store. The old file goes only once its successor has been read, so a failed
 * download leaves the old picture in use.
 */
import { startAppListening } from '../../shell/store/listenerMiddleware';
import {
  downloadSplashImage,
  getImageSize,
  getSplashScreenFullPath,
  removeSplashScreen,
} from './splashScreenFile';
import {
  fetchedSplashScreenConfig,
  initialState,
  type SplashScreenConfig,
  type SplashScreenState,
  updateSplashScreen,
} from './splashScreenState';

/** The state after the service has told which picture to show; nothing when all stays as it was. */
async function keepImage(
  config: SplashScreenConfig | null,
  oldName: string | undefined,
): Promise<SplashScreenState | undefined> {
  const oldFile = oldName && getSplashScreenFullPath(oldName);
  if (!config?.image) {
    await removeSplashScreen(oldFile);
    return initialState;
  }
  // "a/new.png?a=1" gives "new.png?a=1"; without a slash the search gives -1 and the whole text is
  // kept.
  const imagePath = config.image.slice(config.image.lastIndexOf('/') + 1);
  const file = getSplashScreenFullPath(imagePath);
  // Only names are compared, so the same name under another address is not downloaded again.
  const isKnown = imagePath === oldName;
  const size = isKnown ? await getImageSize(file) : await downloadSplashImage(config.image, file);

  // No size, or a side of 0, makes the file useless. A known picture is then gone and the state is
  // reset; for a new one, undefined keeps the old state.
  if (!size?.width || !size.height) {
    await removeSplashScreen(file);
    return isKnown ? initialState : undefined;
  }
  if (!isKnown) await removeSplashScreen(oldFile);
  return { isEnabled: true, imagePath, size, start: config.publishStartAt, end: config.publishEndAt };
}

startAppListening({
  actionCreator: fetchedSplashScreenConfig,
  effect: async ({ payload }, { dispatch, getState }) => {
    const next = await keepImage(payload, getState().splashScreen.imagePath);
    if (next) dispatch(updateSplashScreen(next));
  },
});
