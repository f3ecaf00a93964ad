/*
 * Draws a channel's icon and name as one button. While listInfo is fetching, a white box of the
 * same size stands in for the icon, so the row does not jump when the icon arrives. Grief mode is
 * read from the store here and passed down, which leaves ChannelIcon free of the store.
 */
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSelector } from 'react-redux';
import { enableGriefModeSelector } from '../../Config/configSelectors';
import { type AppDesign, useAppDesign } from '../../design/kit';
import type { ListInfo } from '../listTypes';
import { ChannelIcon } from './ChannelIcon';

interface ChannelIconWithTitleProps {
  listInfo?: ListInfo | null;
  onPress?: () => void;
  iconContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied to the outer box, the icon's container and the image alike, so the three stay the same
   * size.
   */
  iconSizeStyle?: { width: number; height: number };
  styles?: StyleProp<TextStyle>;
}

export function ChannelIconWithTitle({
  listInfo,
  onPress,
  iconContainerStyle,
  iconSizeStyle = ICON_SIZE,
  styles,
}: ChannelIconWithTitleProps) {
  const { style } = useAppDesign(designStyles);
  const enableGriefMode = useSelector(enableGriefModeSelector);
  // A missing listInfo counts as not fetching: the icon is drawn without a path and the title is
  // left out.
  const { fetching, listIcon, listName } = listInfo ?? {};
  // Later entries win, so iconContainerStyle can override the size, but the background colour
  // added after this array overrides one set there.
  const box = [style.iconBox, iconSizeStyle, iconContainerStyle];
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={style.row}>
      <View style={[box, fetching ? style.white : style.transparent]}>
        {fetching !== true && (
          <ChannelIcon
            imagePath={listIcon}
            enableGriefMode={enableGriefMode}
            iconStyle={iconSizeStyle as ImageStyle}
            containerStyle={[iconSizeStyle, style.white]}
          />
        )}
      </View>
      {listName !== undefined && listName !== null && (
        <Text allowFontScaling={false} numberOfLines={1} style={[style.title, styles]}>
          {listName}
        </Text>
      )}
    </Pressable>
  );
}

const ICON_SIZE = { width: 40, height: 40 };

const designStyles = ({ cornerRadius, spacing, theme, typography }: AppDesign) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
    iconBox: { borderRadius: cornerRadius.m, marginRight: spacing.xs, overflow: 'hidden' },
    white: { backgroundColor: theme.colors.static.white },
    transparent: { backgroundColor: theme.colors.static.transparent },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      flexShrink: 1,
      color: theme.colors.typographyAndIcon.P1,
    },
  });
