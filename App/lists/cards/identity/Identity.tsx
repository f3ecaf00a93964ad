/*
 * Draws the head of a card: channel avatar, channel name, an optional subscription status, the
 * info line and the button for more options. Presses on these parts go through the single onPress
 * handler, which tells them apart by the PressArea given first and by the pressPosition in the
 * details. The component holds no state, so a changed subscription shows only when the parent
 * passes a new isSubscribed.
 */
import { Pressable, Text, View } from 'react-native';
import { pressAction } from '../../../design/accessibility/pressAction';
import { cornerRadius, spacing } from '../../../design/kit/tokens';
import { cardText, growthLimit } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { ThemedImage } from '../../../design/widgets/ThemedImage';
import { ThemeImages } from '../../../Images/themeImages';
import { t } from '../../../localisation/i18n';
import { ChannelIcon } from '../../channelHeader/ChannelIcon';
import type { ListInfo, ListItem } from '../../listTypes';
import { type CardPressHandler, type IdentityPress, PressArea, type SubscribePress } from '../cardPresses';
import { InfoView } from './InfoView';

/**
 * The default is the size the text is drawn at, and together with the maximum it goes into
 * growthLimit for the font multiplier. Style and limit have to use the same constant, or the limit
 * is worked out for another size than the one drawn.
 */
export const identifiyNameDefaultFontSize = 14;
export const identifiyNameMaxFontSize = 22;
export const subscriptionStatusDefaultFontSize = 14;
export const subscriptionStatusMaxFontSize = 22;

interface IdentityProps {
  listItem: ListItem;
  /**
   * With null the row is still drawn, with an empty name and an empty icon path, and the press
   * details carry the null on to the handler.
   */
  listInfo: ListInfo | null;
  onPress: CardPressHandler;
  showMyContent: boolean;
  isSubscribed: boolean;
}

/** Whose item a card shows and how old it is. */
export function Identity({ listItem, listInfo, onPress, showMyContent, isSubscribed }: IdentityProps) {
  const style = useThemeStyle(themeStyles);
  // These defaults replace undefined but not null, so a field that is null inside listInfo would
  // pass through as null.
  const { listType = '', listId = '', listName = '', listIcon = '' } = listInfo ?? {};

  // The avatar and the name send the same details except for pressPosition; satisfies checks their
  // shape at compile time without changing the value.
  const pressChannel = (pressPosition: IdentityPress['pressPosition']) =>
    onPress(PressArea.IDENTITY, { listInfo, pressPosition } satisfies IdentityPress);

  // Shared by the touch handler of the name and by pressAction, so both routes report the position
  // as 'name'.
  const openChannel = () => pressChannel('name');

  // isSubscribed is the state on screen at the moment of the press, not the wanted one: a press on
  // a channel already subscribed sends true.
  const pressSubscribe = () =>
    onPress(PressArea.SUBSCRIBE_BUTTON, {
      listInfo,
      pressPosition: 'mycontent',
      channelType: listType,
      channelId: listId,
      channelName: listName,
      isSubscribed,
    } satisfies SubscribePress);

  return (
    <View style={style.row}>
      <Pressable
        accessibilityLabel={listName}
        importantForAccessibility="no"
        onPress={() => pressChannel('avatar')}
        style={style.iconFrame}
      >
        <ChannelIcon imagePath={listIcon} iconStyle={style.icon} />
      </Pressable>
      <View style={style.texts}>
        <View style={style.nameLine}>
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={growthLimit(identifiyNameDefaultFontSize, identifiyNameMaxFontSize)}
            onPress={openChannel}
            {...pressAction(openChannel)}
            style={style.name}
          >
            {listName}
          </Text>
          {showMyContent && (
            <Pressable accessibilityRole="button" hitSlop={STATUS_HIT_SLOP} onPress={pressSubscribe}>
              <Text
                numberOfLines={1}
                maxFontSizeMultiplier={growthLimit(
                  subscriptionStatusDefaultFontSize,
                  subscriptionStatusMaxFontSize,
                )}
                style={[style.status, isSubscribed ? style.subscribed : style.notSubscribed]}
              >
                {'・'}
                {t(isSubscribed ? 'myContent.subscribedTitle' : 'myContent.notSubscribedTitle')}
              </Text>
            </Pressable>
          )}
        </View>
        <InfoView listInfo={listInfo} listItem={listItem} />
      </View>
      <Pressable
        accessibilityLabel={t('moreOptions')}
        accessibilityRole="button"
        hitSlop={spacing.s}
        onPress={() => onPress(PressArea.BUTTON_MORE)}
      >
        <ThemedImage source={ThemeImages.more} style={style.more} />
      </Pressable>
    </View>
  );
}

export default Identity;

/**
 * Widens the touch area upwards and to the right only. To the left it would reach over the channel
 * name, which has a press of its own, and below lies the info line.
 */
const STATUS_HIT_SLOP = { top: spacing.s, right: spacing.s };

/**
 * The name may shrink and the status does not, so a long channel name is cut while the status
 * stays readable. For the status colour, a null from getValue is turned into undefined, which
 * leaves the colour unset.
 */
const themeStyles = StyleFactory.createStyle(({ colors, getValue }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.s,
    paddingVertical: spacing.s - 2,
  },
  iconFrame: { borderRadius: cornerRadius.m, overflow: 'hidden' },
  icon: { width: 32, height: 32 },
  texts: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center' },
  name: {
    ...cardText(identifiyNameDefaultFontSize, 20, 'medium'),
    flexShrink: 1,
    color: colors.primaryText,
  },
  status: cardText(subscriptionStatusDefaultFontSize, 20),
  subscribed: { color: colors.subscribeChannelButtonText },
  notSubscribed: { color: getValue({ light: 'rgb(0,51,232)', dark: 'rgb(82,148,255)' }) ?? undefined },
  more: { width: 24, height: 24 },
}));
