import { Dimensions, useWindowDimensions } from 'react-native';

/**
 * The room for content that fills the page from side to side, as the window is now. A page keeps its layout
 * under a video that the reader has turned to full screen: it gets no wider than the screen's shorter side.
 */
export function useContentSize(): { width: number; height: number } {
  const window = useWindowDimensions();
  const screen = Dimensions.get('screen');
  return {
    width: Math.min(window.width, screen.width, screen.height),
    height: Math.max(window.width, window.height),
  };
}
