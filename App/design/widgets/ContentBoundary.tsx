import { Component, type ReactNode } from 'react';
import { crashReporter } from '../../../platform/crashReporter';

interface ContentBoundaryProps {
  /** What is drawn inside. Another one gets its own chance. */
  content?: unknown;
  children: ReactNode;
  onFailure?: () => void;
  /** Draws what stands in the place of a failure, a gap without it. `retry` draws the children anew. */
  renderFailure?: (retry: () => void) => ReactNode;
}

interface ContentBoundaryState {
  content: unknown;
  hasFailed: boolean;
}

/** Content of the service that can't be drawn leaves a gap, instead of taking the whole app with it. */
export class ContentBoundary extends Component<ContentBoundaryProps, ContentBoundaryState> {
  state: ContentBoundaryState = { content: this.props.content, hasFailed: false };

  static getDerivedStateFromProps({ content }: ContentBoundaryProps, state: ContentBoundaryState) {
    return content === state.content ? null : { content, hasFailed: false };
  }

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  /** The same failure is told once, however often it is tried again. */
  private lastReported?: string;

  componentDidCatch(error: Error) {
    if (error.message !== this.lastReported) crashReporter.recordError(error);
    this.lastReported = error.message;
    this.props.onFailure?.();
  }

  private retry = () => this.setState({ hasFailed: false });

  render() {
    const { children, renderFailure } = this.props;
    return this.state.hasFailed ? renderFailure?.(this.retry) : children;
  }
}
