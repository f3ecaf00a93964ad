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
      // Where the phone's clock was set back it runs before midnight, and has to be set again.
      timer = setTimeout(follow, now.add(1, 'day').startOf('day').diff(now));
    };
    follow();
    return () => clearTimeout(timer);
  }, []);
  return today;
}
