import {
  Map as ImmutableMap,
  Record as ImmutableRecord,
  Set as ImmutableSet,
  isImmutable,
  isList,
  isMap,
  isOrdered,
  isRecord,
  isSet,
  List,
  OrderedMap,
  OrderedSet,
} from 'immutable';

/** Marks a value that plain JSON has no form for. */
const TAG = '$type';

type Tagged = { [TAG]: string; name?: string; value: unknown };

/** Makes a record from its saved fields. */
type RecordFactory = (fields: Record<string, unknown>) => unknown;
export type RecordFactories = Readonly<Record<string, RecordFactory>>;

function tag(value: object): Tagged | undefined {
  if (value instanceof Date) return { [TAG]: 'Date', value: value.getTime() };
  if (isRecord(value)) {
    const name = ImmutableRecord.getDescriptiveName(value);
    return { [TAG]: 'Record', name, value: Object.entries(value.toObject()) };
  }
  if (isMap(value)) return { [TAG]: isOrdered(value) ? 'OrderedMap' : 'Map', value: [...value.entries()] };
  if (isList(value)) return { [TAG]: 'List', value: value.toArray() };
  if (isSet(value)) return { [TAG]: isOrdered(value) ? 'OrderedSet' : 'Set', value: value.toArray() };
  // An object that has a member of that name itself.
  return TAG in value ? { [TAG]: 'Object', value: Object.entries(value) } : undefined;
}

function untag({ [TAG]: type, name = '', value }: Tagged, records: RecordFactories): unknown {
  const entries = value as [string, unknown][];
  switch (type) {
    case 'Date':
      return new Date(value as number);
    case 'Record': {
      const fields = Object.fromEntries(entries);
      return Object.hasOwn(records, name) ? records[name](fields) : ImmutableMap(fields);
    }
    case 'OrderedMap':
      return OrderedMap(entries);
    case 'Map':
      return ImmutableMap(entries);
    case 'List':
      return List(value as unknown[]);
    case 'OrderedSet':
      return OrderedSet(value as unknown[]);
    case 'Set':
      return ImmutableSet(value as unknown[]);
    case 'Object':
      return Object.fromEntries(entries);
    default:
      throw new Error(`Unknown saved type "${type}"`);
  }
}

/** Text for a value known to be plain JSON all through: several times quicker than looking at each part of it. */
export function plainToText(value: unknown): string {
  const text = JSON.stringify(value);
  return text.includes(TAG) ? toText(value) : text;
}

/** JSON in which immutable collections, records and dates, wherever they lie, keep their kind. */
export function toText(value: unknown): string {
  const text = JSON.stringify(value, function replace(this: Record<string, unknown>, key, jsonValue) {
    // Dates and collections have already turned themselves into plain JSON in `jsonValue`.
    const original = this[key];
    return (typeof original === 'object' && original !== null && tag(original)) || jsonValue;
  });
  if (text === undefined) throw new Error('The value has no saved form');
  return text;
}

export function fromText(text: string, records: RecordFactories): unknown {
  if (!text.includes(TAG)) return JSON.parse(text);
  return JSON.parse(text, (_key, value) =>
    typeof value === 'object' && value !== null && TAG in value ? untag(value as Tagged, records) : value,
  );
}

/** An immutable value as plain objects and lists, down to its innermost members. */
export const toPlain = (value: unknown): unknown =>
  isImmutable(value) ? (value as { toJS(): unknown }).toJS() : value;
