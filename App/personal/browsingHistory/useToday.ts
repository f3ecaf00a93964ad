import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { dayKey } from '../browsingHistoryState';

/** The current day's key; changes at midnight. */
export function useToday(): string {
  const [today, setToday] = useState(() => dayKey(dayjs()));
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const follow = () => {
      const now = dayjs();
      setToday(dayKey(now));
      // It may run early, as when the phone's clock is set back: then it's set once more.
      timer = setTimeout(follow, now.add(1, 'day').startOf('day').diff(now));
    };
    follow();
    return () => clearTimeout(timer);
  }, []);
  return today;
}
