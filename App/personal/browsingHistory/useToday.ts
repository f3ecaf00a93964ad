import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { dayKey } from '../browsingHistoryState';

/** A timer may run a moment early. */
const MARGIN_MS = 100;

/** The current day's key; changes at midnight. */
export function useToday(): string {
  const [today, setToday] = useState(() => dayKey(dayjs()));
  useEffect(() => {
    const midnight = dayjs(today).add(1, 'day');
    const timer = setTimeout(() => setToday(dayKey(dayjs())), midnight.diff(dayjs()) + MARGIN_MS);
    return () => clearTimeout(timer);
  }, [today]);
  return today;
}
