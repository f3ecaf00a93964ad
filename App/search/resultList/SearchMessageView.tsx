/*
 * Shows a centred picture with a message, and a retry button if there is something to retry. The
 * views for no results and for a failed search are this same view with their own picture and text.
 * Only the failed one can carry a retry handler, which then serves both the button and the return
 * of the network.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { type AppDesign, ThemedImage, ThemeImages, useAppDesign } from '../../design/kit';
import { RetryButton } from '../../design/widgets/RetryButton';
import type { ImagePair } from '../../Images/themeImages';
import { t } from '../../localisation/i18n';
import { useNetworkReturn } from '../../network/useNetworkReturn';

interface SearchMessageViewProps {
  picture: ImagePair;
  message: string;
  /**
   * Applied after the view's own column style, so it can override the paddings.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Without it no button is drawn.
   */
  onRetry?: () => void;
}

export function SearchMessageView({ picture, message, style: extraStyle, onRetry }: SearchMessageViewProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={[style.column, extraStyle]}>
      <ThemedImage source={picture} style={style.picture} />
      <Text style={style.message}>{message}</Text>
      {onRetry && <RetryButton onPress={onRetry} />}
    </View>
  );
}

export const SearchNoResultView = ({ style }: Pick<SearchMessageViewProps, 'style'>) => (
  <SearchMessageView picture={ThemeImages.searchNoResult} message={t('uniSearchNoResult')} style={style} />
);

/** A search that failed is made again when the phone is connected again. */
export function SearchErrorView(props: Pick<SearchMessageViewProps, 'style' | 'onRetry'>) {
  // The optional call makes the return of the network do nothing when the caller gave no handler.
  useNetworkReturn(() => props.onRetry?.());
  // The props are spread here to pass on both the style and the retry handler, and the latter is
  // what makes the button appear.
  return <SearchMessageView picture={ThemeImages.searchError} message={t('uniSearchError')} {...props} />;
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    column: { alignItems: 'center', paddingHorizontal: spacing.l, paddingVertical: spacing.xl },
    picture: { width: 160, height: 160, resizeMode: 'contain' },
    message: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      marginVertical: spacing.s,
      textAlign: 'center',
      color: colors.typographyAndIcon.S1,
    },
  });
