/*
 * Shows a counter such as 1/12 above a caption, or above details of the article when `showTitle`
 * is set. In the expandable form `ReadMoreTextView` reports through `onReady` whether the caption
 * was cut, and only then does the toggle appear. The toggle flips `isExpanded`, which lifts the
 * line limit, and the text scrolls once it reaches its share of the window height. In the plain
 * form the text is cut at `numberOfLines`, with neither toggle nor scrolling.
 */
import { useState } from 'react';
import {
  Image,
  type ImageStyle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { ArticleDetailArticleInfo } from '../../article/headerPieces/ArticleDetailArticleInfo';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { ReadMoreTextView } from './ReadMoreTextView';

interface ExpandableTextViewProps {
  caption?: string;
  data?: Partial<ArticleRenderObject>;
  /**
   * False gives a fixed, cut text, which suits a card whose height is known beforehand.
   */
  expandable?: boolean;
  /** The picture's place in its story. */
  index: number;
  numberOfItems: number;
  /**
   * Limits the caption only, and in the expandable form only while it is collapsed; article
   * details don't use it.
   */
  numberOfLines: number;
  /** 0 for no limit. */
  linesOfAuthor?: number;
  /** Tells about the article in place of the caption. */
  showTitle?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Laid over the counter, the toggle and the article details as well as the caption, so one
   * colour given here reaches all the text.
   */
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** A longer text scrolls. */
const MAX_SHARE_OF_SCREEN = 0.4;

/** The text under a picture of a story, with the picture's number. */
export function ExpandableTextView({
  caption = '',
  data,
  expandable = true,
  index,
  numberOfItems,
  numberOfLines,
  linesOfAuthor,
  showTitle = false,
  containerStyle,
  textStyle,
  iconStyle,
}: ExpandableTextViewProps) {
  const { style } = useAppDesign(createStyle);
  // Read through the hook so that the height limit follows a rotation of the device.
  const window = useWindowDimensions();
  // False until `onReady` reports, so a short caption does not flash a toggle.
  const [isTruncated, setIsTruncated] = useState(false);
  const [isExpanded, setIsExpanded] = useState(false);
  const text = [style.text, textStyle];

  const drawText = () => {
    // Without `data` there is nothing to tell about the article, so the caption is drawn even if
    // `showTitle` is set.
    if (showTitle && data) {
      return (
        <ArticleDetailArticleInfo
          article={data}
          containerStyle={style.info}
          titleStyle={[style.infoTitle, textStyle]}
          authorTextStyle={[style.infoText, textStyle]}
          timeTextStyle={[style.infoText, textStyle]}
          timeIconStyle={iconStyle}
          salesTextStyle={textStyle}
          salesIconStyle={iconStyle}
          linesOfAuthor={linesOfAuthor}
          showSeperator={false}
        />
      );
    }
    // The caption is also the key: a new one mounts a fresh `ReadMoreTextView`, which keeps
    // nothing from the text before.
    return expandable ? (
      <ReadMoreTextView
        key={caption}
        allowFontScaling={false}
        numberOfLines={isExpanded ? undefined : numberOfLines}
        onReady={setIsTruncated}
        style={text}
      >
        {caption}
      </ReadMoreTextView>
    ) : (
      <Text allowFontScaling={false} numberOfLines={numberOfLines} style={text}>
        {caption}
      </Text>
    );
  };

  // `index` counts from 0, so 0 of 12 reads 1/12. In a window 800 high the scrolling text may take
  // 800 * 0.4 = 320; `flexGrow: 0` keeps the area as low as a shorter text. One arrow image serves
  // both states and is turned by 180 degrees while collapsed.
  return (
    <View style={[style.container, containerStyle]}>
      <View style={style.top}>
        <Text allowFontScaling={false} style={[style.text, style.counter, textStyle]}>
          {`${index + 1}/${numberOfItems}`}
        </Text>
        {expandable && isTruncated && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityState={{ expanded: isExpanded }}
            hitSlop={12}
            onPress={() => setIsExpanded(!isExpanded)}
            style={style.toggle}
          >
            <Text allowFontScaling={false} style={[style.text, style.counter, textStyle]}>
              {t(isExpanded ? 'photoStoryCaption.collaspe' : 'photoStoryCaption.expand')}
            </Text>
            <Image
              source={Images.photoStoryCaption.collaspe}
              style={[style.icon, iconStyle, !isExpanded && style.upsideDown]}
            />
          </TouchableOpacity>
        )}
      </View>
      {expandable ? (
        <ScrollView style={{ flexGrow: 0, maxHeight: window.height * MAX_SHARE_OF_SCREEN }}>
          {drawText()}
        </ScrollView>
      ) : (
        drawText()
      )}
    </View>
  );
}

/**
 * In the style arrays `counter` follows `text` and so replaces its line height. Tabular digits
 * have equal widths, which keeps the counter steady from picture to picture. The zero margins of
 * `info` leave the spacing to `container`.
 */
const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    container: { paddingTop: 14, paddingHorizontal: spacing.m, paddingBottom: spacing.m },
    top: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: spacing.s },
    text: {
      ...typography.font.regular,
      fontSize: typography.size.s,
      lineHeight: typography.lineHeight.m,
      color: colors.typographyAndIcon.P1,
    },
    counter: { lineHeight: typography.lineHeight.xs, fontVariant: ['tabular-nums'] },
    toggle: { flexDirection: 'row', alignItems: 'center', gap: spacing.xxs },
    icon: { width: sizing.xs, height: sizing.xs, tintColor: colors.typographyAndIcon.P1 },
    upsideDown: { transform: [{ rotate: '180deg' }] },
    info: { marginHorizontal: 0, marginBottom: 0, paddingTop: 0 },
    infoTitle: { fontSize: 18, lineHeight: 26, marginBottom: 4 },
    infoText: { fontSize: 12, lineHeight: 20, marginBottom: 0 },
  });
