/*
 * Lays out the media of a story as thumbnails in equal columns that fill the window's width. Each
 * cell stacks a placeholder, the thumbnail and, for a video of known length, a badge with its
 * duration. A press hands the item's position and this screen's navigation to `onItemPress`, so
 * the caller decides what to close and where to go.
 */
import { useNavigation } from '@react-navigation/native';
import { FlatList, Image, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Media } from '../../article/renderObjects/media';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { type AppDesign, lightColor, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { secondToDuration } from '../../utilities/dateTime';
import { getCaption, isVideoMedia, type PhotoStoryMedia } from './photoStoryMedia';
import { placeholderTint } from './placeholderTint';

/**
 * Applied to all four sides of a cell, so neighbours stand 2 apart.
 */
const CELL_MARGIN = 1;

/** Thumbnails in columns. */
export function GridView({ items, itemsPerRow, onItemPress }: RouteParams['PhotoStoryGrid']) {
  // Given to `onItemPress`, whose owner may live on another screen and needs this one's navigation
  // to close the grid.
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { style } = useAppDesign(createStyle);
  // A window 390 wide with 3 per row gives a side of 130. The cell is then 128 wide, and its two
  // margins bring it back to 130, so a row fills the width exactly.
  const side = width / itemsPerRow;
  const cell = { width: side - 2 * CELL_MARGIN, height: side };
  // `FlatList` does not allow `numColumns` to change while mounted, so `itemsPerRow` has to stay
  // the same as long as the grid is open. The bottom inset is padding of the content, which lets
  // the last row scroll clear of it. The placeholder comes before the thumbnail and so lies
  // beneath it, visible until the picture covers it.
  return (
    <FlatList
      data={items}
      numColumns={itemsPerRow}
      keyExtractor={({ index }) => String(index)}
      contentContainerStyle={{ paddingBottom: bottom }}
      style={style.grid}
      renderItem={({ item, index }) => (
        <Pressable
          accessibilityLabel={getCaption(item) || `${index + 1}/${items.length}`}
          accessibilityRole="imagebutton"
          onPress={() => onItemPress(index, navigation)}
          style={[style.cell, cell]}
        >
          <Image source={Images.thumbPlaceHolder_square} style={style.placeholder} />
          <Image source={{ uri: getThumbnail(item) }} style={StyleSheet.absoluteFill} />
          {isVideoMedia(item) && Boolean(item.duration) && <Duration seconds={item.duration ?? 0} />}
        </Pressable>
      )}
    />
  );
}

/**
 * A video has its own ready thumbnail, while a photo asks for the small W320 size. If there is
 * none, the empty address leaves the placeholder in view.
 */
const getThumbnail = (item: PhotoStoryMedia) =>
  (isVideoMedia(item) ? item.thumbnails?.defaultQuality : getMediaImageUrl(item as Media, MediaSize.W320)) ??
  '';

/**
 * The grid leaves the badge out for a missing or zero duration; here the text needs a positive
 * number as well.
 */
function Duration({ seconds }: { seconds: number }) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.duration}>
      <Image source={Images.icoVideoIndicator} style={style.videoIcon} />
      {seconds > 0 && (
        <Text allowFontScaling={false} style={style.durationText}>
          {secondToDuration(seconds)}
        </Text>
      )}
    </View>
  );
}

/**
 * Shared by the grid and the badge. The badge is positioned absolutely in the cell's lower right
 * corner, so it takes no part in centring the placeholder.
 */
const createStyle = ({ spacing, theme, typography }: AppDesign) =>
  StyleSheet.create({
    grid: { flex: 1, backgroundColor: theme.colors.background.L0 },
    cell: { alignItems: 'center', justifyContent: 'center', margin: CELL_MARGIN },
    placeholder: { resizeMode: 'contain', tintColor: placeholderTint(theme) },
    duration: {
      position: 'absolute',
      right: spacing.xxs,
      bottom: spacing.xxs,
      height: 22,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 5,
      padding: 5,
      borderRadius: 2,
      backgroundColor: lightColor.typographyAndIcon.S2,
    },
    videoIcon: { width: 12, height: 12 },
    durationText: {
      ...typography.font.regular,
      fontSize: typography.size.xxs,
      lineHeight: 13,
      color: theme.colors.static.white,
    },
  });
