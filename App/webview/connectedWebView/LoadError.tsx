/*
 * Covers a page that failed to load with a notice, whose retry runs the callback given by the
 * owner, and a toast bar.
 */
import { View } from 'react-native';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { ListNotice } from '../../design/widgets/ListNotice';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

/** Stands in the place of a page that didn't load. */
export function LoadError({ onRetry }: { onRetry: () => void }) {
  const style = useThemeStyle(themeStyles);
  return (
    <View style={style.cover}>
      <ListNotice icon={Images.icoInfo} text={t('errorHappenRetry')} onRetry={onRetry} />
      <ToastrBar />
    </View>
  );
}

/**
 * Absolute with a zero inset, the cover fills its parent, and its background colour hides what is
 * drawn beneath.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  cover: {
    position: 'absolute',
    inset: 0,
    justifyContent: 'center',
    backgroundColor: colors.background,
  },
}));
