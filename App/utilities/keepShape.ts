import isPlainObject from 'lodash/isPlainObject';

/**
 * What a value of a reply has to be. "value" is a text, a number or a yes or no. Of a record, only the fields
 * that matter are named.
 */
export type Shape = 'text' | 'value' | readonly [Shape] | { readonly [field: string]: Shape };

const isList = (shape: Shape): shape is readonly [Shape] => Array.isArray(shape);

function keep(value: unknown, shape: Shape): unknown {
  if (value === undefined || value === null) return undefined;
  if (shape === 'text') return typeof value === 'string' ? value : undefined;
  if (shape === 'value') return typeof value === 'object' ? undefined : value;
  if (isList(shape)) {
    if (!Array.isArray(value)) return [];
    return value.map((item) => keep(item, shape[0])).filter((item) => item !== undefined);
  }
  if (!isPlainObject(value)) return undefined;
  const record: Record<string, unknown> = { ...value };
  for (const [field, fieldShape] of Object.entries(shape)) {
    if (field in record) record[field] = keep(record[field], fieldShape);
  }
  return record;
}

/** The value without those of its parts that aren't what they should be; nothing if it is wrong as a whole. */
export const keepShape = <Value>(value: Value, shape: Shape) => keep(value, shape) as Value | undefined;
