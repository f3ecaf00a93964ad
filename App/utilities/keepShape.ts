import isEmpty from 'lodash/isEmpty';
import isPlainObject from 'lodash/isPlainObject';

class Needed {
  constructor(readonly shape: Shape) {}
}

/** Without this field, or with one of another kind, its record is of no use and left out as a whole. */
export const needed = (shape: Shape) => new Needed(shape);

class Either {
  constructor(readonly shapes: readonly Shape[]) {}
}

/** The first of the shapes that the value fits. */
export const either = (...shapes: Shape[]): Shape => new Either(shapes);

/** A record that is of no use without any of these fields. */
export const withOneOf = <Fields extends RecordShape>(shape: Fields, ...fields: (keyof Fields)[]): Shape =>
  either(...fields.map((field) => ({ ...shape, [field]: needed(filled(shape[field])) })));

const filled = (shape: Shape | Needed) => (shape === 'text' ? 'name' : (shape as Shape));

/**
 * What a value of a reply has to be. "name" is a text that isn't empty, "value" a text, a number or a yes or no,
 * "flag" only a yes or no, and "any" is left to those who read it. Services send ids as numbers or as texts: an
 * "id" is kept as a text, a "number" as a number. Of a record, only the fields that matter are named; `*` stands
 * for every field of a record that is a table.
 */
export type Shape =
  | 'text'
  | 'name'
  | 'value'
  | 'flag'
  | 'id'
  | 'number'
  | 'any'
  | Either
  | readonly [Shape]
  | { readonly [field: string]: Shape | Needed };

type RecordShape = Extract<Shape, { readonly [field: string]: unknown }>;

const isList = (shape: Shape): shape is readonly [Shape] => Array.isArray(shape);

const keepTable = (table: object, shape: Shape) => {
  const sent = Object.entries(table).filter(([, value]) => value !== null);
  const kept = sent
    .map(([key, value]) => [key, keep(value, shape)])
    .filter(([, value]) => value !== undefined);
  // With nothing but entries of another kind, it is something else, such as a message.
  return sent.length > 0 && kept.length === 0 ? undefined : Object.fromEntries(kept);
};

function keepRecord(record: object, shape: RecordShape) {
  const kept: Record<string, unknown> = { ...record };
  for (const [field, wanted] of Object.entries(shape)) {
    if (wanted instanceof Needed) {
      kept[field] = keep(kept[field], wanted.shape);
      if (kept[field] === undefined) return undefined;
    } else if (field in kept) {
      kept[field] = keepPart(kept[field], wanted);
    }
  }
  return kept;
}

/**
 * Whether the value is all that it should be. Fields that aren't needed may be null. Unlike `keepShape` this copies
 * nothing, so it is quick also for what has grown for years.
 */
export function fitsShape(value: unknown, shape: Shape): boolean {
  if (typeof shape === 'string') return value !== undefined && keep(value, shape) === value;
  if (shape instanceof Either) return shape.shapes.some((option) => fitsShape(value, option));
  if (isList(shape)) return Array.isArray(value) && value.every((item) => fitsShape(item, shape[0]));
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) {
    return false;
  }
  const record = value as Record<string, unknown>;
  if ('*' in shape) {
    for (const key in record) if (!fitsShape(record[key], shape['*'] as Shape)) return false;
    return true;
  }
  for (const field in shape) {
    const wanted = shape[field];
    const part = record[field];
    const isFitting =
      wanted instanceof Needed
        ? fitsShape(part, wanted.shape)
        : part === undefined || part === null || fitsShape(part, wanted);
    if (!isFitting) return false;
  }
  return true;
}

/** Where a list belongs there is one, if only an empty one. */
const keepPart = (value: unknown, shape: Shape) =>
  keep(value, shape) ?? (isList(shape) && value !== undefined && value !== null ? [] : undefined);

function keepNumber(value: unknown) {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

function keep(value: unknown, shape: Shape): unknown {
  if (shape === 'any') return value;
  if (value === undefined || value === null) return undefined;
  if (shape === 'text') return typeof value === 'string' ? value : undefined;
  if (shape === 'name') return typeof value === 'string' && value ? value : undefined;
  if (shape === 'flag') return typeof value === 'boolean' ? value : undefined;
  if (shape === 'value') return typeof value === 'object' ? undefined : value;
  if (shape === 'id') return typeof value === 'number' ? String(value) : keep(value, 'name');
  if (shape === 'number') return keepNumber(value);
  if (shape instanceof Either) {
    for (const option of shape.shapes) {
      const kept = keep(value, option);
      if (kept !== undefined) return kept;
    }
    return undefined;
  }
  if (isList(shape)) {
    if (!Array.isArray(value)) return undefined;
    return value.map((item) => keepPart(item, shape[0])).filter((item) => item !== undefined);
  }
  // A table without entries, or with numbers for keys, is a list to many back ends.
  if ('*' in shape && Array.isArray(value)) return keepTable(value, shape['*'] as Shape);
  if (!isPlainObject(value)) return undefined;
  return '*' in shape ? keepTable(value, shape['*'] as Shape) : keepRecord(value, shape);
}

/** The value without those of its parts that aren't what they should be; nothing if it is wrong as a whole. */
export const keepShape = <Value>(value: Value, shape: Shape) => keep(value, shape) as Value | undefined;

const isRecord = (shape: Shape): shape is RecordShape =>
  typeof shape === 'object' && !isList(shape) && !(shape instanceof Either) && !('*' in shape);

/** Whether a record has none of its fields but others instead. A text in the place of a list isn't the list. */
function isSomethingElse(record: Record<string, unknown>, shape: RecordShape) {
  const hasField = ([field, wanted]: [string, Shape | Needed]) => {
    const inner = wanted instanceof Needed ? wanted.shape : wanted;
    const value = record[field];
    if (value === undefined) return false;
    // Back ends may write an empty record as a list, or an empty list as a record.
    const isEmptyPart = typeof value === 'object' && isEmpty(value);
    return isEmptyPart || typeof inner === 'string' || keep(value, inner);
  };
  return Object.keys(record).length > 0 && !Object.entries(shape).some(hasField);
}

/**
 * The same for the whole body of a reply. Services leave out what is empty, so a reply may lack any field that
 * isn't needed; but one that lacks them all and has others is something else, such as a message.
 */
export const keepReply = <Value>(body: Value, shape: Shape): Value | undefined =>
  isPlainObject(body) && isRecord(shape) && isSomethingElse(body as Record<string, unknown>, shape)
    ? undefined
    : keepShape(body, shape);
