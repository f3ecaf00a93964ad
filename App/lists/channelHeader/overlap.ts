/** A rectangle of the window, in layout units. */
export class Dimensions {
  constructor(
    readonly x: number,
    readonly y: number,
    readonly width: number,
    readonly height: number,
  ) {}

  left = () => this.x;
  right = () => this.x + this.width;
  top = () => this.y;
  bottom = () => this.y + this.height;
}

/** The share of `inView`, from 0 to 1, that `fromView` covers. */
export function getOverlappingPercentage({
  fromView,
  inView,
}: {
  fromView: Dimensions;
  inView: Dimensions;
}): number {
  const width = Math.min(fromView.right(), inView.right()) - Math.max(fromView.left(), inView.left());
  const height = Math.min(fromView.bottom(), inView.bottom()) - Math.max(fromView.top(), inView.top());
  const area = inView.width * inView.height;
  return width > 0 && height > 0 && area > 0 ? (width * height) / area : 0;
}
