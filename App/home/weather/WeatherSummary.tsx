/*
 * Draws a one-row panel with the current temperature, the weather icon and its text, and the icons
 * of the warnings. The data comes from the weather query, which the panel fetches again when the
 * list around it is pulled. Without a report that has a temperature the panel takes no room, and a
 * picture drops out by itself when its address is missing or fails to load.
 */
import { useEffect } from 'react';
import {
  Image,
  type ImageStyle,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { useFailedPicture } from '../../design/widgets/useFailedPicture';
import { navigate } from '../../shell/navigation/navigation';
import { useGetWeatherInfoQuery } from './weatherApi';

interface WeatherSummaryProps {
  /** The page that a tap opens. */
  detailUrl: string | null;
  /** The list that holds the panel is being pulled to refresh. */
  refreshing: boolean;
}

export function WeatherSummary({ detailUrl, refreshing }: WeatherSummaryProps) {
  const { style, theme } = useAppDesign(createStyle);
  const { data, isError, refetch } = useGetWeatherInfoQuery(undefined, { refetchOnReconnect: true });
  // Asks again when `refreshing` turns true; the change back to false runs the effect too but
  // requests nothing.
  useEffect(() => {
    if (refreshing) refetch();
  }, [refreshing, refetch]);

  // The query hook can still hold an earlier report after a failed refetch, so isError is tested
  // separately and hides the old values. The comparison with undefined lets a temperature of 0
  // through.
  if (!data || isError || data.temperature === undefined) return null;
  const { temperature, weatherIconInfo, weatherWarnings } = data;
  // Selects the light or dark address of an icon pair; an unset scheme counts as light.
  const scheme = theme.colorScheme ?? 'light';
  const weatherIcon = weatherIconInfo?.icon?.[scheme];
  return (
    <TouchableOpacity
      accessibilityRole={detailUrl ? 'button' : undefined}
      disabled={!detailUrl}
      onPress={() => detailUrl && navigate('WebView', { url: detailUrl })}
      style={style.panel}
    >
      <WeatherPicture uri={weatherIcon} style={style.weatherIcon} />
      <Text style={style.temperature}>{`${temperature}°C`}</Text>
      <Text numberOfLines={1} style={style.description}>
        {weatherIconInfo?.text?.default}
      </Text>
      <View style={style.warnings}>
        {weatherWarnings.map(({ code, icon }) => (
          <WeatherPicture
            key={code}
            uri={icon?.[scheme]}
            style={style.warningIcon}
            frameStyle={style.warning}
          />
        ))}
      </View>
    </TouchableOpacity>
  );
}

interface WeatherPictureProps {
  uri?: string;
  style: ImageStyle;
  /**
   * Drawn around the picture and dropped together with it, so a warning without an icon leaves no
   * empty white box.
   */
  frameStyle?: ViewStyle;
}

/** Takes no room while it can't be shown. */
function WeatherPicture({ uri, style, frameStyle }: WeatherPictureProps) {
  // Holds the address that failed, not a mere flag, so a different uri, for instance after a
  // change of colour scheme, gets its own try.
  const [failedUri, setFailedUri] = useFailedPicture();
  if (!uri || uri === failedUri) return null;
  return (
    <View style={frameStyle}>
      <Image source={{ uri }} style={style} onError={() => setFailedUri(uri)} />
    </View>
  );
}

/**
 * The warnings row is sizing.s + 2 high, and at least that wide, because a warning icon measures
 * sizing.s and its frame adds a padding of 1 on either side. A change of that padding has to go
 * into both sums, or the icons get clipped.
 */
const createStyle = ({ cornerRadius, sizing, spacing, stroke, theme, typography }: AppDesign) => {
  const { colors, colorScheme } = theme;
  return StyleSheet.create({
    panel: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: sizing.xl,
      gap: spacing.xs,
      marginHorizontal: spacing.xs,
      marginVertical: spacing.xxs,
      paddingHorizontal: spacing.xs,
      borderRadius: cornerRadius.m,
      borderWidth: colorScheme === 'dark' ? stroke.s : 0,
      borderColor: colors.stroke.S1,
      backgroundColor: colors.background.L5,
    },
    weatherIcon: { width: sizing.xl, height: sizing.xl, resizeMode: 'contain' },
    temperature: {
      ...typography.font.heavy,
      ...typography.sizeAndSpacing.title.H1,
      color: colors.typographyAndIcon.P1,
    },
    description: {
      flexShrink: 1,
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.P2,
    },
    // Only the warnings that fit on the first line show, the first one always.
    warnings: {
      flex: 1,
      minWidth: sizing.s + 2,
      height: sizing.s + 2,
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      columnGap: spacing.xxs,
      overflow: 'hidden',
    },
    warning: { padding: 1, borderRadius: cornerRadius.s, backgroundColor: colors.static.white },
    warningIcon: { width: sizing.s, height: sizing.s, resizeMode: 'contain' },
  });
};
