import { Children, type ReactNode, useEffect, useState } from 'react';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { navigationRef } from '../navigation/navigation';
import { drawingWatch } from '../persistence/drawingWatch';

/** Each child that fails is left out by itself, until the reader goes elsewhere in the app. */
export function OverlayBoundary({ children }: { children: ReactNode }) {
  const [moves, setMoves] = useState(0);
  useEffect(() => navigationRef.addListener('state', () => setMoves((count) => count + 1)), []);
  return Children.map(children, (child) => (
    <ContentBoundary content={moves} onFailure={drawingWatch.noteFailure}>
      {child}
    </ContentBoundary>
  ));
}
