import { TRACKING_LIST_CONFIG } from '../../analytics/events';
import type { ListItem } from '../listTypes';
import type { ViewableRow } from './commonListScreenProps';

interface ReachRecord {
  item: ListItem;
  /** Milliseconds; null while nobody looks. */
  startedAt: number | null;
}

/** Measures how long each item is on screen, and reports it when the item leaves. */
export class ReachTimes {
  private readonly records = new Map<string, ReachRecord>();

  constructor(private readonly onReach: (item: ListItem, seconds: number) => void) {}

  rowsChanged(changed: readonly ViewableRow[]) {
    for (const { item: row, isViewable } of changed) {
      if (!row || !('id' in row) || !row.id) continue;
      if (isViewable) {
        this.records.set(row.id, { item: row, startedAt: Date.now() });
        continue;
      }
      const record = this.records.get(row.id);
      if (record && this.report(record)) this.records.delete(row.id);
    }
  }

  /** The reader looks elsewhere: reports every item on screen. */
  pause() {
    for (const record of this.records.values()) {
      this.report(record);
      record.startedAt = null;
    }
  }

  /** The reader is back: what was on screen counts anew. */
  restart() {
    for (const record of this.records.values()) record.startedAt = Date.now();
  }

  clear() {
    this.pause();
    this.records.clear();
  }

  private report({ item, startedAt }: ReachRecord): boolean {
    const seconds = startedAt === null ? 0 : (Date.now() - startedAt) / 1000;
    if (seconds >= TRACKING_LIST_CONFIG.MIN_REACH_TIME_EVENT_DURATION) this.onReach(item, seconds);
    return seconds !== 0;
  }
}
