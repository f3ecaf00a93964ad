/*
 * Lays out one article as picture, title and optional footer, in one of three arrangements chosen
 * by displayMode. Colours and shared parts come from one style sheet, the measures from a second
 * one looked up by mode. A press is reported with its position, the item type and the list index,
 * so the parent can tell the picture from the rest of the row. What lies over the picture is
 * decided separately by ImageOverlay.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, Text, View, type ViewStyle } from 'react-native';
import { accessibilityLabels } from '../../../design/accessibility/accessibilityLabels';
import { pressAction } from '../../../design/accessibility/pressAction';
import { spokenText, testProps } from '../../../design/accessibility/testProps';
import { cornerRadius, shadow, sizing, spacing, stroke } from '../../../design/kit/tokens';
import { cardText } from '../../../design/theme/cardText';
import { getMultiplier } from '../../../design/theme/getMultiplier';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { FastImage } from '../../../design/widgets/FastImage';
import { Images } from '../../../Images/images';
import { t } from '../../../localisation/i18n';
import { distanceFromNow } from '../../../utilities/dateTime';
import { ImageCountBadge, VideoIcon } from '../badges';
import { CLICK_POSITIONS } from '../cardPresses';
import { ArticleFooter, type ArticleFooterProps } from './ArticleFooter';

/** The kinds of item that a press in a list can be on. */
export const TapItemType = {
  BigImage: 'BigImage',
  Image: 'Image',
  NormalImage: 'NormalImage',
  Text: 'Text',
  VideoBigImage: 'VideoBigImage',
} as const;
/**
 * Shares its name with the constant above, so TapItemType works both as a value and as the union
 * of its strings.
 */
export type TapItemType = (typeof TapItemType)[keyof typeof TapItemType];

/**
 * The footer takes its time as finished text while this row takes a number, which is why
 * publishTime is left out and declared anew.
 */
interface NormalImageItemProps extends Omit<ArticleFooterProps, 'publishTime'> {
  title?: string;
  imageUri?: string;
  /** Unix seconds. */
  publishTime?: number;
  /**
   * In the footer a publishTime of 0 or undefined becomes an empty text, which ArticleFooter then
   * does not draw.
   */
  showFooter?: boolean;
  hasSeparator?: boolean;
  /**
   * Takes effect only without a customImageOverlay, and it then replaces the video icon.
   */
  showImageCountBadge?: boolean;
  imageCount?: number;
  /** Of a video, in seconds. */
  duration?: number;
  /** In place of any badge over the image. */
  customImageOverlay?: ReactNode;
  /** Marks a popular item of a ranked list. */
  showVerticalIcon?: boolean;
  /**
   * Given back unchanged with each press and also part of the title's test id, so it should match
   * the position in the list.
   */
  listIndex?: number;
  testIdScreenName?: string;
  onPressItem?: (position: 'Text' | 'Image', target: TapItemType, listIndex?: number) => void;
}

/** The compact row of an article outside the card feed. */
export function NormalImageItem(props: NormalImageItemProps) {
  const { displayMode = 'vertical', title, listIndex, onPressItem, publishTime } = props;
  const style = useThemeStyle(sharedStyle);
  // Picking the sheet first and calling the hook once keeps the number of hook calls the same for
  // every mode.
  const layout = useThemeStyle(layoutStyles[displayMode]);
  // Both conditions are needed: in grid or vertical mode showVerticalIcon has no effect on the
  // icon.
  const isRankedAndHot = displayMode === 'verticalIcon' && props.showVerticalIcon;

  // Without onPressItem this gives undefined instead of a function, so the row gets no press
  // handler and the title no pressAction.
  const press = (position: 'Text' | 'Image') =>
    onPressItem && (() => onPressItem(position, TapItemType.NormalImage, listIndex));

  // Covers the whole row apart from the picture. The picture has its own Pressable inside this
  // one, and the inner one takes the touch, so a single tap is not reported twice.
  const openItem = press(CLICK_POSITIONS.TEXT_LEGACY);

  return (
    <Pressable
      importantForAccessibility="no"
      onPress={openItem}
      style={[
        layout.row,
        displayMode === 'verticalIcon' && !props.showVerticalIcon && style.withoutIcon,
        props.hasSeparator && style.separator,
      ]}
    >
      <Pressable
        importantForAccessibility="no"
        onPress={press(CLICK_POSITIONS.IMAGE_LEGACY)}
        style={layout.imageArea}
      >
        <View style={layout.imageBox}>
          <FastImage
            source={{ uri: props.imageUri }}
            defaultSource={Images.thumbPlaceHolder_s}
            resizeMode="cover"
            style={style.image}
          />
          <ImageOverlay {...props} />
        </View>
        {isRankedAndHot && <Image source={Images.iconSearchHot} style={style.hotIcon} />}
      </Pressable>
      <View style={layout.texts}>
        <View style={layout.titleBox}>
          <Text
            {...testProps(
              props.testIdScreenName &&
                `${props.testIdScreenName}-${accessibilityLabels.ARTICLE_TITLE}-${listIndex}`,
            )}
            {...spokenText(title)}
            {...(openItem && pressAction(openItem))}
            numberOfLines={displayMode === 'verticalIcon' ? 2 : 3}
            maxFontSizeMultiplier={getMultiplier(titleText, 6)}
            style={style.title}
          >
            {title}
          </Text>
        </View>
        {props.showFooter && (
          <ArticleFooter
            displayMode={displayMode}
            isFeatured={props.isFeatured}
            isSponsored={props.isSponsored}
            mainCategory={props.mainCategory}
            mainCategoryId={props.mainCategoryId}
            publishTime={publishTime ? distanceFromNow(publishTime, t('listingDateFormatWithFullMonth')) : ''}
          />
        )}
      </View>
    </Pressable>
  );
}

function ImageOverlay({
  customImageOverlay,
  showImageCountBadge,
  imageCount,
  duration,
}: NormalImageItemProps) {
  // The first match wins: a custom overlay, then the image count, then the video icon. Articles
  // without a duration also reach VideoIcon, so the case of undefined is left to that component.
  if (customImageOverlay) return customImageOverlay;
  if (showImageCountBadge) return <ImageCountBadge totalImageCount={imageCount} />;
  return <VideoIcon duration={duration} />;
}

const titleText = cardText(18, 24);
/**
 * Also serves as the mark of the ranked layout: rowStyle compares its imageWidth with this value
 * to make the background transparent, so another layout of the same width would turn transparent
 * too.
 */
const RANKED_WIDTH = 83;

interface ItemStyle {
  row: ViewStyle;
  imageArea: ViewStyle;
  imageBox: ViewStyle;
  texts: ViewStyle;
  titleBox: ViewStyle;
}

/**
 * The picture takes its height from its width, and the fixed box cuts the rest: at width 130, 16:9
 * gives about 73.1 in a box of 73; at 83 it gives about 46.7 in a box of 46. The paddingRight of
 * withoutIcon wins over the general padding of the row.
 */
const sharedStyle = StyleFactory.createStyle(({ colors }) => ({
  separator: { borderBottomWidth: stroke.s, borderBottomColor: colors.divider },
  withoutIcon: { paddingRight: spacing.s + 44 },
  image: { width: '100%', aspectRatio: 16 / 9, backgroundColor: colors.imageBackground },
  hotIcon: { width: sizing.s, height: sizing.s, marginRight: spacing.xs },
  title: { ...titleText, color: colors.primaryText },
}));

/**
 * Makes the sheet for a layout with the picture beside the text. The minimum title height keeps
 * the footer from moving up under a short title.
 */
const rowStyle = (imageWidth: number, imageHeight: number, titleHeight: number, titleGap: number) =>
  StyleFactory.createStyle<ItemStyle>(({ colors }) => ({
    row: {
      flexDirection: 'row',
      gap: spacing.xs,
      padding: spacing.s,
      backgroundColor: imageWidth === RANKED_WIDTH ? 'transparent' : colors.foreground,
    },
    imageArea: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
    imageBox: { width: imageWidth, height: imageHeight, borderRadius: cornerRadius.m, overflow: 'hidden' },
    texts: { flex: 1 },
    titleBox: { minHeight: titleHeight, marginBottom: titleGap },
  }));

/**
 * Needs a key for each displayMode, as the lookup has no fallback. The grid sets no row direction,
 * so picture and text stack, and its image box has no height, so 146 wide comes out about 82 high.
 * Since rowStyle is called while the module loads, it has to be defined above this object.
 */
const layoutStyles = {
  grid: StyleFactory.createStyle<ItemStyle>(({ name, colors }) => ({
    row: {
      ...shadow.m,
      marginHorizontal: spacing.xxs,
      marginVertical: spacing.xs,
      padding: spacing.xs,
      borderRadius: 2,
      borderWidth: name === 'dark' ? stroke.s : 0,
      borderColor: colors.divider,
      backgroundColor: colors.foreground,
    },
    imageArea: {},
    imageBox: { width: 146 },
    texts: { marginTop: spacing.xs },
    titleBox: { width: 146, minHeight: 84 },
  })),
  vertical: rowStyle(130, 73, 72, 9),
  verticalIcon: rowStyle(RANKED_WIDTH, 46, 46, spacing.xs),
};
