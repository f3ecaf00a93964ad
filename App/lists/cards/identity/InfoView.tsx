/*
 * Chooses the small line under a channel name. For a business unit list it is the tagline; for
 * other lists it is the age of the item, followed by badges for sponsored and featured. The texts
 * go through InfoText, which keeps size, growth limit and single line the same for age, badges and
 * tagline.
 */
import { memo } from 'react';
import { Image, type ImageSourcePropType, Text, View } from 'react-native';
import { ChannelListType } from '../../../article/renderObjects/articleRenderObject';
import { cardText, growthLimit } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { Images } from '../../../Images/images';
import { t } from '../../../localisation/i18n';
import { distanceFromNow } from '../../../utilities/dateTime';
import type { ListInfo, ListItem } from '../../listTypes';

export const infoTextDefaultFontSize = 12;
export const infoTextMaxFontSize = 20;
const maxGrowth = growthLimit(infoTextDefaultFontSize, infoTextMaxFontSize);

/** Unix seconds, as a number or as text. */
const toSeconds = (time?: number | string) => Math.trunc(Number(time ?? 0)) || 0;

/**
 * The later of the two times counts. Published at 1700000000 and modified at 1700003600, the age
 * runs from the second and gets the updated mark; with equal times or no modification the mark is
 * left out.
 */
function ageText(publishTime?: number | string, lastModifyTime?: number | string) {
  // Text that is no number becomes NaN and then 0, so the Math.max below compares real numbers.
  const published = toSeconds(publishTime);
  const modified = toSeconds(lastModifyTime);
  const age = distanceFromNow(Math.max(published, modified), t('listingDateFormat'));
  return modified > published ? `${age} ${t('updated')}` : age;
}

/** The age of an item and its marks; of a business unit its tagline. */
export const InfoView = memo(function InfoView({
  listInfo,
  listItem,
}: {
  listInfo: ListInfo | null;
  listItem: ListItem;
}) {
  const style = useThemeStyle(themeStyles);
  // Has to come before the check that returns null for a buCard, or the tagline would be lost.
  // Other items in such a list get an empty text.
  if (listInfo?.listType === ChannelListType.BU) {
    const tagline = listItem.type === 'buCard' ? listItem.data?.meta?.tagline : undefined;
    return <InfoText text={tagline ?? ''} />;
  }
  if (listItem.type === 'buCard' || listItem.type === 'promotionItem') return null;
  const { publishTime, lastModifyTime, isSponsored, isFeatured } = listItem.data ?? {};
  return (
    <View style={style.row}>
      <InfoText text={ageText(publishTime, lastModifyTime)} canShrink />
      {Boolean(isSponsored) && <Badge text={t('contentBadge.sponsor')} image={Images.contentBadge.sponsor} />}
      {Boolean(isFeatured) && <Badge text={t('contentBadge.feature')} image={Images.contentBadge.feature} />}
    </View>
  );
});

/**
 * The age is allowed to shrink and the badges are not, so in a narrow row the age is cut first.
 */
function InfoText({ text, canShrink = false }: { text: string; canShrink?: boolean }) {
  const style = useThemeStyle(themeStyles);
  return (
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={maxGrowth}
      style={[style.text, canShrink && style.shrinking]}
    >
      {text}
    </Text>
  );
}

function Badge({ text, image }: { text: string; image: ImageSourcePropType }) {
  const style = useThemeStyle(themeStyles);
  return (
    <>
      <InfoText text={`・${text}`} />
      <Image source={image} style={style.badge} />
    </>
  );
}

/**
 * Without a tint in the light theme the badge pictures keep their own colours.
 */
const themeStyles = StyleFactory.createStyle(({ name, colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { ...cardText(infoTextDefaultFontSize, 16), color: colors.secondaryText },
  shrinking: { flexShrink: 1 },
  badge: {
    width: 18,
    height: 18,
    marginLeft: 2,
    tintColor: name === 'dark' ? colors.secondaryText : undefined,
  },
}));
