import { Map as ImmutableMap, isImmutable, isMap } from 'immutable';
import { fitsShape, keepShape, type Shape } from '../../utilities/keepShape';
import { toPlain } from './immutableText';

/** What the fields of a state have to be that its initial values don't tell: lists, records and optional ones. */
export type FieldShapes = Readonly<Record<string, Shape>>;

const toFields = (state: unknown): Record<string, unknown> =>
  isImmutable(state) ? (state as ImmutableMap<string, unknown>).toSeq().toObject() : { ...(state as object) };

function keepField(saved: unknown, initial: unknown, shape?: Shape): unknown {
  if (saved === undefined) return initial;
  const hasInitial = initial !== undefined && initial !== null;
  if (saved === null) return hasInitial ? initial : null;
  if (shape) {
    const plain = toPlain(saved);
    const kept = fitsShape(plain, shape) ? plain : keepShape(plain, shape);
    if (kept === undefined) return initial;
    return isMap(initial) ? ImmutableMap(kept as object) : kept;
  }
  return hasInitial && typeof saved !== typeof initial ? initial : saved;
}

/** The saved state with the initial value for each field that is missing or of the wrong kind. */
export function keepFields<State>(saved: State, initial: State, shapes: FieldShapes = {}): State {
  const savedFields = toFields(saved);
  const initialFields = toFields(initial);
  const mended: Record<string, unknown> = {};
  for (const field of new Set([...Object.keys(initialFields), ...Object.keys(shapes)])) {
    const kept = keepField(savedFields[field], initialFields[field], shapes[field]);
    if (kept !== savedFields[field]) mended[field] = kept;
  }
  return isImmutable(saved)
    ? ((saved as unknown as ImmutableMap<string, unknown>).merge(mended) as State)
    : { ...saved, ...mended };
}
