import { HeaderHeightContext } from '@react-navigation/elements';
import { type ReactNode, useContext } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';

/** The ground of a login form: everything on it can be reached above the keyboard. */
export function FormPage({ children, label }: { children: ReactNode; label?: string }) {
  const { style } = useAppDesign(createStyle);
  const headerHeight = useContext(HeaderHeightContext) ?? 0;
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={headerHeight} style={style.screen}>
      <View {...testProps(label)} accessible={false} style={style.page}>
        <ScrollView contentContainerStyle={style.content} keyboardShouldPersistTaps="handled">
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
