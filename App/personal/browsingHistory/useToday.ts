import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { dayKey } from '../browsingHistoryState';

/** The current day's key; changes at midnight. */
export function useToday(): string {
  const [today, setToday] = useState(() => dayKey(dayjs()));
  useEffect(() => {
    const timer = setTimeout(() => setToday(dayKey(dayjs())), dayjs(today).add(1, 'day').diff(dayjs()));
    return () => clearTimeout(timer);
  }, [today]);
  return today;
}
