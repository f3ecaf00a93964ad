import { TRACKING_LIST_CONFIG } from '../../analytics/events';
import type { ListItem } from '../listTypes';
import type { ShownRow } from './shownList';

export interface ReachRecord {
  item: ListItem;
  /** Where the item stood in its list when it came on screen: later the list may hold other rows. */
  position: number;
  /** Milliseconds; null while nobody looks. */
  startedAt: number | null;
}

/** Measures how long each item is on screen, and reports it when the item leaves. */
export class ReachTimes {
  private records = new Map<string, ReachRecord>();

  constructor(
    private readonly positionOf: (item: ListItem) => number,
    private readonly onReach: (record: ReachRecord, seconds: number) => void,
  ) {}

  /** Takes all rows that are on screen now. What stays there goes on counting, also after a refresh. */
  show(rows: readonly ShownRow[]) {
    const previous = this.records;
    this.records = new Map();
    for (const item of rows) {
      if (!('id' in item) || !item.id) continue;
      const record = previous.get(item.id) ?? {
        item,
        position: this.positionOf(item),
        startedAt: Date.now(),
      };
      this.records.set(item.id, record);
    }
    for (const [id, record] of previous) {
      if (!this.records.has(id)) this.report(record);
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

  private report(record: ReachRecord) {
    if (record.startedAt === null) return;
    const seconds = (Date.now() - record.startedAt) / 1000;
    if (seconds >= TRACKING_LIST_CONFIG.MIN_REACH_TIME_EVENT_DURATION) this.onReach(record, seconds);
  }
}
