/*
 * Draws the coloured head of an issue: a picture when there is one, the zone header if asked for,
 * the title, and a teaser when it has any text. The cover picks one background and one text colour
 * for the issue and passes the text colour down, so the parts inside it don't choose their own.
 * Only the teaser holds state, namely whether it is open. It works in one of two ways: it unfolds
 * in place behind an arrow, or it shows a button that reports the press to the caller and changes
 * nothing here.
 */
import { useState } from 'react';
import { Image, Pressable, Text, View } from 'react-native';
import { getListInfoFromIssue } from '../../article/renderObjects/feedItems';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { spacing } from '../../design/kit/tokens';
import { getHeight16To9 } from '../../design/styles/Metrics';
import { useContentSize } from '../../design/styles/useContentSize';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useTheme } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';
import { ChannelHeader } from '../../lists/channelHeader/ChannelHeader';
import { t } from '../../localisation/i18n';
import type { IssueRecord } from '../issueRecord';
import { ProgressiveImage } from '../ProgressiveImage';

interface IssueCoverProps {
  issue: IssueRecord;
  isRoundCorner?: boolean;
  /** Shows the zone that the issue belongs to. */
  isShowInIssueDetail?: boolean;
  /** The teaser opens in place; otherwise a button leads on. */
  isTextExpandable?: boolean;
  /** The reader opened the teaser, or pressed the button. */
  onReadMorePressed?: () => void;
  /**
   * Handed to the zone header only, so it has no effect when isShowInIssueDetail is false.
   */
  onNavigateToDetailCallback?: () => void;
}

/** A teaser shorter than this needs no opening. */
const SHORT_TEASER_LENGTH = 40;
/**
 * Limits the first paragraph while the teaser is closed; an open or short teaser has no limit.
 */
const COLLAPSED_LINES = 2;
/**
 * Matches the 24 points of the zone row in the styles below, so the icon fills the row; change
 * both together.
 */
const ZONE_ICON_SIZE = { width: 24, height: 24 };

const LABELS = accessibilityLabels.ISSUE_PAGE;

/** The head of an issue, in the issue's own colours. */
export function IssueCover({
  issue,
  isRoundCorner = false,
  isShowInIssueDetail = true,
  isTextExpandable = false,
  onReadMorePressed,
  onNavigateToDetailCallback,
}: IssueCoverProps) {
  const { theme, style } = useTheme(themeStyles);
  // The picture is 100% wide by style but needs its height as a number, which is worked out from
  // this width.
  const { width } = useContentSize();
  const { mainImage, title } = issue;
  // An issue keeps its colours per app theme, under the theme's name. If the issue has no theme,
  // or none under the current name, this is undefined and the app's highlight colour takes over.
  const ownColor = issue.theme?.[theme.name]?.leadBackgroundColor;
  const backgroundColor = ownColor ?? theme.colors.highlight;
  // Follows the choice of background, so that text and ground change as a pair: primaryText on the
  // issue's own colour, highlightPrimaryText on the highlight fallback.
  const color = ownColor ? theme.colors.primaryText : theme.colors.highlightPrimaryText;
  // With the fallback to an empty list, the join test below hides the teaser and its button alike
  // for a missing teaser, an empty list and paragraphs that are all empty.
  const teaser = issue.teaser ?? [];
  return (
    <View style={[{ backgroundColor }, isRoundCorner && style.round]}>
      {Boolean(mainImage?.cdnUrl) && (
        <ProgressiveImage
          uri={getMediaImageUrl(mainImage, MediaSize.W640)}
          thumbnailUri={getMediaImageUrl(mainImage, MediaSize.W320)}
          defaultSource={Images.thumbPlaceHolder_l}
          style={[style.image, { height: getHeight16To9(width) }, isRoundCorner && style.round]}
        />
      )}
      <View style={style.texts}>
        {isShowInIssueDetail && (
          <View style={style.zone}>
            <ChannelHeader
              listInfo={getListInfoFromIssue(issue)}
              showBackButton={false}
              channelIconContainerStyle={style.zoneIcon}
              channelIconSizeStyle={ZONE_ICON_SIZE}
              channelTextStyle={{ color }}
              onNavigateToDetailCallback={onNavigateToDetailCallback}
            />
          </View>
        )}
        <Text
          {...testProps(LABELS.HEADLINE_TITLE)}
          {...spokenText(title)}
          accessibilityRole="header"
          maxFontSizeMultiplier={getMultiplier(style.title)}
          style={[style.title, { color }]}
        >
          {title}
        </Text>
        {teaser.join('') !== '' && (
          <Teaser
            paragraphs={teaser}
            color={color}
            isTextExpandable={isTextExpandable}
            onReadMorePressed={onReadMorePressed}
          />
        )}
      </View>
    </View>
  );
}

interface TeaserProps extends Pick<IssueCoverProps, 'isTextExpandable' | 'onReadMorePressed'> {
  paragraphs: readonly string[];
  /**
   * Colours the text and tints both icons; the cover has already matched it to the background.
   */
  color: string;
}

/**
 * Shows either the first paragraph, cut to COLLAPSED_LINES, or all paragraphs in full. When the
 * teaser isn't expandable nothing here can open it, so a long text stays cut and the button below
 * is the way on.
 */
function Teaser({ paragraphs, color, isTextExpandable, onReadMorePressed }: TeaserProps) {
  const { style } = useTheme(themeStyles);
  const [isExpanded, setIsExpanded] = useState(false);
  // Counts the characters of all paragraphs together. Two paragraphs of 15 and 20 make 35, which
  // is under 40, so both appear in full without an arrow; 25 and 20 make 45, so only the first
  // appears until the teaser is opened.
  const isShort = paragraphs.join('').length < SHORT_TEASER_LENGTH;
  const isWhole = isExpanded || isShort;

  const toggle = () => {
    setIsExpanded(!isExpanded);
    // After the setter, isExpanded still has the value of this render, so the callback runs on the
    // press that opens the teaser and not on the one that closes it.
    if (!isExpanded) onReadMorePressed?.();
  };
  return (
    <>
      <View style={style.teaser}>
        <View style={style.paragraphs}>
          {(isWhole ? paragraphs : paragraphs.slice(0, 1)).map((paragraph, index) => (
            <Text
              key={index}
              {...testProps(`${LABELS.HEADLINE_CONTENT}-${index}`)}
              {...spokenText(paragraph)}
              maxFontSizeMultiplier={getMultiplier(style.paragraph, 6)}
              numberOfLines={isWhole ? undefined : COLLAPSED_LINES}
              style={[style.paragraph, { color }]}
            >
              {paragraph}
            </Text>
          ))}
        </View>
        {isTextExpandable && !isShort && (
          <Pressable
            {...testProps(isExpanded ? LABELS.HEADLINE_CONTENT_ARROW_UP : LABELS.HEADLINE_CONTENT_ARROW_DOWN)}
            {...spokenText(t(isExpanded ? 'photoStoryCaption.collaspe' : 'photoStoryCaption.expand'))}
            accessibilityRole="button"
            accessibilityState={{ expanded: isExpanded }}
            hitSlop={spacing.s}
            onPress={toggle}
          >
            <Image
              source={isExpanded ? Images.btnReadLess : Images.btnReadMore}
              style={[style.arrow, { tintColor: color }]}
            />
          </Pressable>
        )}
      </View>
      {!isTextExpandable && (
        <Pressable accessibilityRole="button" onPress={onReadMorePressed} style={style.more}>
          <Text maxFontSizeMultiplier={getMultiplier(style.moreText, 6)} style={[style.moreText, { color }]}>
            {t('moreDetails')}
          </Text>
          <Image source={Images.icoArrowRight} style={[style.moreArrow, { tintColor: color }]} />
        </Pressable>
      )}
    </>
  );
}

/**
 * Goes with the hidden overflow below, which clips the content to the curve.
 */
const CORNER_RADIUS = 10;

/**
 * Shared by the cover and its teaser. The text styles name no colour, because that depends on the
 * issue and is added where they are used. The negative bottom margin of the more row takes back
 * part of the padding of the texts box around it.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  round: { borderRadius: CORNER_RADIUS, overflow: 'hidden' },
  image: { width: '100%', backgroundColor: colors.imageBackground },
  texts: { paddingHorizontal: spacing.m, paddingVertical: spacing.m },
  zone: { height: 24, marginBottom: spacing.s },
  zoneIcon: { borderRadius: 4 },
  title: { fontSize: 20, lineHeight: 30, fontFamily: 'PingFangHK-Medium', fontWeight: '700' },
  teaser: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.s, marginTop: spacing.xs },
  paragraphs: { flex: 1, gap: spacing.xs },
  paragraph: { fontSize: 14, lineHeight: 22, fontFamily: 'PingFangHK-Regular' },
  arrow: { width: 24, height: 24, resizeMode: 'contain' },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xxs,
    minHeight: 44,
    marginTop: spacing.s,
    marginBottom: -spacing.xs,
    borderTopWidth: 1,
    borderTopColor: colors.divider,
  },
  moreText: { fontSize: 14, lineHeight: 20, fontFamily: 'PingFangHK-Medium', fontWeight: '700' },
  moreArrow: { width: 20, height: 20 },
}));
