import { View } from 'react-native';
import { ActivityIndicatorWithText } from '../../design/activityIndicator/ActivityIndicatorWithText';
import { spacing } from '../../design/kit/tokens';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { ListNotice } from '../../design/widgets/ListNotice';
import { t } from '../../localisation/i18n';
import type { ListOutlook } from './listOutlook';

/** What stands under the last row: more rows on their way, or the reason why not. */
export function ListFooter({ outlook, onRetry }: { outlook: ListOutlook; onRetry: () => void }) {
  const style = useThemeStyle(themeStyles);
  switch (outlook) {
    case 'end':
      return <ListNotice text={t('memberZoneFooterText')} />;
    case 'offline':
      return <ListNotice text={t('networkNotAvailable')} />;
    case 'failed':
      return <ListNotice text={t('errorHappenRetry')} onRetry={onRetry} />;
    default:
      return (
        <View style={style.spinner}>
          <ActivityIndicatorWithText color={style.spinnerColor.color} />
        </View>
      );
  }
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  // Cut off, so that its turning is no concern of the rows around it.
  spinner: { alignItems: 'center', paddingVertical: spacing.m, overflow: 'hidden' },
  spinnerColor: { color: colors.secondaryText },
}));
