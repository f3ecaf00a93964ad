import { Animated } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { reportsDragEnd } from '../../../platform/scrolling';

export type ScrollPosition = { contentOffset: { y: number } };

const SPRING = {
  stiffness: 50,
  damping: 1,
  mass: 1,
  overshootClamping: true,
  restDisplacementThreshold: 0.001,
  restSpeedThreshold: 0.001,
  // The system finds the block's buttons where JavaScript last put them.
  useNativeDriver: false,
};

/** A list that coasts after the drag counts as standing still this long after its last scroll event. */
const STANDSTILL_MS = 120;

/** For readers who asked for reduced motion: not before the list stands still, or the block would jump twice. */
const JUMP = { delay: STANDSTILL_MS, duration: 0, useNativeDriver: false };

/** Slides a header block up and down with the list under it. */
export class HeaderMotion {
  /** The latest offset of the list, from 0 to `distance`: nothing that follows it changes further down. */
  readonly scrollY = new Animated.Value(0);
  readonly translateY = new Animated.Value(0);

  /** How far the block can slide up. */
  private distance = 0;
  private hidden = 0;
  private shownOffset = 0;
  private lastOffset = 0;
  private isReleased = !reportsDragEnd;
  private springListener?: string;
  private standstillTimer?: ReturnType<typeof setTimeout>;

  /** A block that is shut, or a list that is far down, stays so when the distance grows. */
  setDistance(distance: number): void {
    const keepAtEnd = (value: number) => (value > 0 && value === this.distance ? distance : value);
    const hidden = keepAtEnd(this.hidden);
    const offset = keepAtEnd(this.shownOffset);
    this.distance = distance;
    this.moveTo(hidden);
    this.showOffset(offset);
  }

  onScroll = ({ contentOffset }: ScrollPosition): void => {
    const offset = Math.max(0, contentOffset.y);
    this.stopSpring();
    this.moveTo(this.hidden + offset - this.lastOffset);
    this.lastOffset = offset;
    this.showOffset(offset);
    this.awaitStandstill();
  };

  onScrollEndDrag = (): void => {
    this.isReleased = true;
    this.spring();
    this.awaitStandstill();
  };

  /** The last offset stays: the first scroll event of another list is measured from it. */
  reset = (): void => {
    this.stop();
    this.moveTo(0);
    this.showOffset(0);
  };

  stop = (): void => {
    clearTimeout(this.standstillTimer);
    this.stopSpring();
  };

  private awaitStandstill(): void {
    clearTimeout(this.standstillTimer);
    if (this.isReleased) this.standstillTimer = setTimeout(this.settle, STANDSTILL_MS);
  }

  private settle = (): void => {
    this.isReleased = !reportsDragEnd;
    if (this.springListener === undefined) this.spring();
  };

  private showOffset(offset: number): void {
    const next = Math.min(offset, this.distance);
    if (next === this.shownOffset) return;
    this.shownOffset = next;
    this.scrollY.setValue(next);
  }

  private moveTo(hidden: number): void {
    const next = Math.min(Math.max(hidden, 0), this.distance);
    // Most of a scroll passes with the block fully shut: then its view is left alone.
    if (next === this.hidden) return;
    this.hidden = next;
    this.translateY.setValue(-next);
  }

  /** A block that is hidden in part goes the shorter way: fully open or fully shut. */
  private spring(): void {
    if (this.hidden <= 0) return;
    this.stopSpring();
    const target = this.hidden < this.distance / 2 ? 0 : this.distance;
    // A list that moves again meanwhile takes the block along from where it is.
    this.springListener = this.translateY.addListener(({ value }) => {
      this.hidden = -value;
    });
    const isMotionReduced = motionMs(1) === 0;
    const animation = isMotionReduced
      ? Animated.timing(this.translateY, { ...JUMP, toValue: -target })
      : Animated.spring(this.translateY, { ...SPRING, toValue: -target });
    animation.start(({ finished }) => {
      if (!finished) return;
      this.stopSpring();
      this.hidden = target;
    });
  }

  private stopSpring(): void {
    if (this.springListener === undefined) return;
    this.translateY.removeListener(this.springListener);
    this.springListener = undefined;
    this.translateY.stopAnimation();
  }
}
