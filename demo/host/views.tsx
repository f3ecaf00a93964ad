import { type Ref, use } from 'react';
import { StyleSheet, type ViewProps, type ViewStyle, type View as ViewType } from 'react-native';
import { unstable_createElement as createElement, View as FullView } from 'react-native-web';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext.js';

/** What a view can have and still need nothing but an element. */
const PLAIN_PROPS = new Set([
  'accessibilityLabel',
  'accessibilityRole',
  'accessible',
  'aria-hidden',
  'aria-label',
  'children',
  'id',
  'pointerEvents',
  'role',
  'style',
  'testID',
]);

/** The name's ending makes it a class of its own, which any other style goes before. */
const styles = StyleSheet.create({
  view$raw: {
    alignContent: 'flex-start',
    alignItems: 'stretch',
    backgroundColor: 'transparent',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'flex',
    flexBasis: 'auto',
    flexDirection: 'column',
    flexShrink: 0,
    margin: 0,
    minHeight: 0,
    minWidth: 0,
    padding: 0,
    position: 'relative',
    zIndex: 0,
  } as ViewStyle,
  inText: { display: 'inline-flex' as 'flex' },
});

/**
 * React Native Web prepares each view for touches, for measuring and for languages written from the right. Most
 * views only hold others, which a feed full of them feels.
 */
export function View(props: ViewProps & { ref?: Ref<ViewType> }) {
  const isInText = use(TextAncestorContext);
  for (const name in props) if (!PLAIN_PROPS.has(name)) return <FullView {...props} />;
  return createElement('div', { ...props, style: [styles.view$raw, isInText && styles.inText, props.style] });
}
