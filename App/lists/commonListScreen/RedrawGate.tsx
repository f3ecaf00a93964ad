import { Component, type ReactNode } from 'react';

interface RedrawGateProps {
  isCurrentScreen: boolean;
  /** Nothing of the list shows through the screen it stands on. */
  isCovered: boolean;
  children: ReactNode;
}

/** Keeps lists out of sight from drawing, whatever changes in the store. */
export class RedrawGate extends Component<RedrawGateProps> {
  shouldComponentUpdate(next: RedrawGateProps) {
    return (this.props.isCurrentScreen || next.isCurrentScreen) && !next.isCovered;
  }

  render() {
    return this.props.children;
  }
}
