/*
 * Draws the boot splash phase and switches once, for good, to the first screen. One task table is
 * made for the life of the component; its version is watched, so each task change redraws the
 * loader and the runner below it. The switch comes when all queued tasks are completed or the time
 * limit is over, whichever is first. The splash ad stays mounted beside both phases.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { AppSplashAd } from '../../ads/AppSplashAd';
import { InterstitialAdTypeOptions, type InterstitialManager, setSplashRef } from '../../ads/interstitials';
import { Tracker } from '../../analytics/Tracker';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { useDeeplink } from '../deepLink/useDeeplink';
import { InitScreen } from '../init/InitScreen';
import { drawingWatch } from '../persistence/drawingWatch';
import { TaskRunner } from './TaskRunner';
import { TaskManagerContext } from './taskManager';
import { createTaskTable } from './taskTable';

/** The first screen comes up after this time, whatever is still under way. */
const STARTUP_LIMIT_MS = 10000;

/** Runs the start-up tasks behind the boot splash, then hands over to the first screen. */
export function AppLoader() {
  const [tasks] = useState(createTaskTable);
  const [isInitShown, setIsInitShown] = useState(false);
  const [splashAd, setSplashAd] = useState<InterstitialManager | null>(null);
  const deeplink = useDeeplink();
  useSyncExternalStore(tasks.subscribe, tasks.getVersion);
  const isEverythingDone = tasks.isEveryTaskCompleted();

  // Only the two flags restart this effect, so redraws caused by single tasks do not set the time
  // back to zero. The switch unmounts TaskRunner: a task still pending at the limit is not begun
  // any more.
  useEffect(() => {
    if (isInitShown) return;
    if (isEverythingDone) {
      setIsInitShown(true);
      return;
    }
    const timer = setTimeout(() => setIsInitShown(true), STARTUP_LIMIT_MS);
    return () => clearTimeout(timer);
  }, [isInitShown, isEverythingDone]);

  useEffect(() => setSplashRef(splashAd), [splashAd]);

  // The table has to be complete even after the time limit has brought up the first screen.
  const isColdStartAdDue =
    splashAd !== null && isEverythingDone && deeplink === null && Tracker.trackers.length > 0;
  useEffect(() => {
    if (isColdStartAdDue) splashAd?.requestAdWithType(InterstitialAdTypeOptions.ColdStart);
  }, [isColdStartAdDue, splashAd]);

  return (
    <>
      {isInitShown ? (
        <InitScreen deeplink={deeplink} />
      ) : (
        <TaskManagerContext value={tasks}>
          {/* Without them the first screen comes up when the time is over. */}
          <ContentBoundary onFailure={drawingWatch.noteFailure}>
            <TaskRunner />
          </ContentBoundary>
        </TaskManagerContext>
      )}
      <ContentBoundary key="splashAd">
        <AppSplashAd ref={setSplashAd} />
      </ContentBoundary>
    </>
  );
}
