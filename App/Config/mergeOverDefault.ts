import cloneDeep from 'lodash/cloneDeep';
import isPlainObject from 'lodash/isPlainObject';
import mergeWith from 'lodash/mergeWith';

/**
 * The sent members over the default's: groups are merged member by member, everything else is replaced. Where the
 * default is a list, readers rely on one: anything else sent there doesn't count.
 */
export function mergeOverDefault<Value extends object>(defaults: Value, sent: unknown): Value {
  if (!isPlainObject(sent)) {
    return defaults;
  }
  return mergeWith(cloneDeep(defaults), sent, (ours: unknown, theirs: unknown) => {
    if (isPlainObject(ours) && isPlainObject(theirs)) return undefined;
    return Array.isArray(ours) && !Array.isArray(theirs) ? ours : theirs;
  });
}
