import { Component, type ReactNode } from 'react';
import { crashReporter } from '../../../platform/crashReporter';

interface ContentBoundaryProps {
  /** What is drawn inside. Another one gets its own chance. */
  content: unknown;
  children: ReactNode;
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

  componentDidCatch(error: Error) {
    crashReporter.recordError(error);
  }

  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
