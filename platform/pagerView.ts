/*
 * Passes on the native pager as a named and a default export.
 */
import PagerView from 'react-native-pager-view';

export { PagerView };
export default PagerView;
