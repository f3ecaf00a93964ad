export interface Point {
  x: number;
  y: number;
}
export interface Size {
  width: number;
  height: number;
}
/** How a picture lies on the screen: scaled about its centre, which stands that far from the screen's. */
export interface Placement extends Point {
  scale: number;
}

export const WHOLE: Placement = { scale: 1, x: 0, y: 0 };

/** Beyond its limits a picture follows the finger only this much. */
const RESISTANCE = 0.35;
const resist = (value: number, min: number, max: number) => {
  const inside = Math.min(Math.max(value, min), max);
  return inside + (value - inside) * RESISTANCE;
};
const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** Scales about a point of the screen: what lies under it stays there. */
export function zoomAt({ scale, x, y }: Placement, newScale: number, point: Point): Placement {
  const ratio = newScale / scale;
  return { scale: newScale, x: point.x - (point.x - x) * ratio, y: point.y - (point.y - y) * ratio };
}

const edge = (content: number, scale: number, area: number) => Math.max(0, (content * scale - area) / 2);

/** The nearest placement without a gap between picture and screen. */
export function settle(placement: Placement, content: Size, area: Size, maxScale: number): Placement {
  const scale = clamp(placement.scale, 1, maxScale);
  const { x, y } = zoomAt(placement, scale, { x: 0, y: 0 });
  const right = edge(content.width, scale, area.width);
  const bottom = edge(content.height, scale, area.height);
  return { scale, x: clamp(x, -right, right) || 0, y: clamp(y, -bottom, bottom) || 0 };
}

export interface Fingers {
  centre: Point;
  /** Between two fingers; 0 for one. */
  distance: number;
}

export function readFingers(touches: readonly Point[]): Fingers {
  const [first, second] = touches;
  if (!second) return { centre: first, distance: 0 };
  return {
    centre: { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 },
    distance: Math.hypot(first.x - second.x, first.y - second.y),
  };
}

/** Where the fingers have taken the picture since they stood at `from`. */
export function follow(
  start: Placement,
  from: Fingers,
  to: Fingers,
  { content, area, maxScale }: { content: Size; area: Size; maxScale: number },
): Placement {
  const ratio = from.distance > 0 && to.distance > 0 ? to.distance / from.distance : 1;
  const zoomed = zoomAt(start, resist(start.scale * ratio, 1, maxScale), from.centre);
  const right = edge(content.width, zoomed.scale, area.width);
  const bottom = edge(content.height, zoomed.scale, area.height);
  return {
    scale: zoomed.scale,
    x: resist(zoomed.x + to.centre.x - from.centre.x, -right, right),
    y: resist(zoomed.y + to.centre.y - from.centre.y, -bottom, bottom),
  };
}
