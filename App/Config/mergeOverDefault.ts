import cloneDeep from 'lodash/cloneDeep';
import isPlainObject from 'lodash/isPlainObject';
import mergeWith from 'lodash/mergeWith';

/** The sent members over the default's: groups are merged member by member, everything else is replaced. */
export function mergeOverDefault<Value extends object>(defaults: Value, sent: unknown): Value {
  if (!isPlainObject(sent)) {
    return defaults;
  }
  return mergeWith(cloneDeep(defaults), sent, (ours: unknown, theirs: unknown) =>
    isPlainObject(ours) && isPlainObject(theirs) ? undefined : theirs,
  );
}
