import { type ReactElement, type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { hideBootSplash } from '../../../platform/bootSplash';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { ListNotice } from '../../design/widgets/ListNotice';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { drawingWatch } from '../persistence/drawingWatch';

function FailedScreen({ onRetry }: { onRetry: () => void }) {
  const style = useThemeStyle(themeStyles);
  // The start may have failed behind it.
  useEffect(() => {
    hideBootSplash();
  }, []);
  return (
    <View style={style.screen}>
      <ListNotice icon={Images.icoInfo} text={t('errorHappenRetry')} onRetry={onRetry} />
    </View>
  );
}

/** A screen that can't be drawn says so, and leaves the rest of the app usable. */
export function ScreenBoundary({ children }: { children: ReactNode }) {
  return (
    <ContentBoundary
      onFailure={drawingWatch.noteFailure}
      renderFailure={(retry) => <FailedScreen onRetry={retry} />}
    >
      {children}
    </ContentBoundary>
  );
}

/** For the `screenLayout` of a navigator: each of its screens has a boundary of its own. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <ScreenBoundary>{children}</ScreenBoundary>
);

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.background },
}));
