import cloneDeep from 'lodash/cloneDeep';
import isObject from 'lodash/isObject';
import isPlainObject from 'lodash/isPlainObject';
import mergeWith from 'lodash/mergeWith';

/**
 * The sent members over the default's: groups are merged member by member, everything else is replaced. Readers
 * rely on a list, a group or a plain value where the default has one: anything else sent there doesn't count.
 */
export function mergeOverDefault<Value extends object>(defaults: Value, sent: unknown): Value {
  if (!isPlainObject(sent)) {
    return defaults;
  }
  return mergeWith(cloneDeep(defaults), sent, (ours: unknown, theirs: unknown) => {
    if (isPlainObject(ours) && isPlainObject(theirs)) return undefined;
    const isOfOtherKind =
      Array.isArray(ours) !== Array.isArray(theirs) || isObject(ours) !== isObject(theirs);
    return isOfOtherKind && ours !== undefined && ours !== null ? ours : theirs;
  });
}
