import { useContext, useEffect } from 'react';
import { ThemeContext } from '../design/theme/ThemeContext';
import { EVT_ACTION, EVT_CATEGORY } from './events';
import { Tracker } from './Tracker';

/** Tells the analytics services which theme is on, now and at every change. */
export function ThemeEventTracker() {
  const { name } = useContext(ThemeContext);
  useEffect(() => {
    Tracker.trackEvent(EVT_CATEGORY.SESSION, EVT_ACTION.APP_THEME, { colorSchemePref: name });
  }, [name]);
  return null;
}
