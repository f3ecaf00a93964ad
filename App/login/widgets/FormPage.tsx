/*
 * Lays out a login form as a scrolling page that makes room for the keyboard. The toast bar is a
 * sibling of the scroll view, so it doesn't move with the form. Taps on buttons work while the
 * keyboard is open, without a first tap to close it.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';

/** The ground of a login form: everything on it can be reached above the keyboard. */
export function FormPage({ children, label }: { children: ReactNode; label?: string }) {
  const { style } = useAppDesign(createStyle);
  // Added to the content's own padding, so that the end of the form can be scrolled clear of the
  // system's bottom edge: an inset of 34 and a padding of 16 give 50.
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={style.screen}>
      <View {...testProps(label)} accessible={false} style={style.page}>
        <ScrollView
          contentContainerStyle={[style.content, { paddingBottom: bottom + style.content.paddingVertical }]}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
        <ToastrBar />
      </View>
    </KeyboardAvoidingView>
  );
}

const createStyle = ({ spacing, theme }: AppDesign) => ({
  screen: { flex: 1, backgroundColor: theme.colors.background.L1 },
  page: { flex: 1 },
  content: { paddingHorizontal: spacing.m, paddingVertical: spacing.l },
});
