import { useWindowDimensions } from 'react-native';

/** Most phones are at least that wide. */
const USUAL_WIDTH = 360;

/** On the narrowest phones some things stand below each other, or don't grow with the text size. */
export const useIsNarrow = () => useWindowDimensions().width < USUAL_WIDTH;
