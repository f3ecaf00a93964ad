import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsCovered } from '../../design/accessibility/openDialogs';

/** What dialogs open over. Always a view of its own: to make it one later, the phone would rebuild all screens. */
export function Screens({ children }: { children: ReactNode }) {
  return (
    <View
      collapsable={false}
      importantForAccessibility={useIsCovered() ? 'no-hide-descendants' : 'auto'}
      style={style.screens}
    >
      {children}
    </View>
  );
}

const style = StyleSheet.create({ screens: { flex: 1 } });
