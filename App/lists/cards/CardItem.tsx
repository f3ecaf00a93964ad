/*
 * Lays out a card in up to three parts, identity, content and footer, where the item's type helps
 * decide whether the first and last appear. The callbacks object is wrapped into one dispatcher
 * that the parts share: they name the pressed area and the dispatcher picks the callback. An item
 * that the reader turned down is replaced whole by a hint.
 */
import { forwardRef, memo, useMemo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { cardViewStyle } from '../../design/skeletons/cardViewStyle';
import { cardText, titleGrowth } from '../../design/theme/cardText';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { t } from '../../localisation/i18n';
import { getListInfoFromListItem, shouldShowFooter, shouldShowIdentity } from '../listAddressing';
import type { CardItemProps } from './cardItemProps';
import { onPress, PressArea } from './cardPresses';
import { ContentView } from './content/ContentView';
import { FooterView } from './footer/FooterView';
import { HintView } from './HintView';
import { Identity } from './identity/Identity';
import { useIsVideoTab } from './useIsVideoTab';

/** One item of a news list. Every press inside it reaches one of the list's callbacks. */
export const CardItem = memo(
  forwardRef<View, CardItemProps>(function CardItem(props, ref) {
    // videoProps is all that remains of the props, so it also carries videoAdUnit to ContentView.
    const { listItem, callbacks, reactingRefId, isSubscribed = false, ...videoProps } = props;
    const { container } = useThemeStyle(cardViewStyle);
    const isVideoTab = useIsVideoTab();
    // Rebuilt only when the callbacks object changes identity. A list that passes a fresh object
    // on each draw defeats this and the memo around the card.
    const dispatchPress = useMemo(() => onPress(callbacks), [callbacks]);
    const listInfo = useMemo(() => getListInfoFromListItem(listItem), [listItem]);
    // This return has to stay below the hooks, because React needs the same hooks in the same
    // order when the flag flips. The ref has no view while the hint is shown.
    if (props.isNotInterestedComponent) return <NotInterestedHint />;

    // A touch that no inner control takes reaches this Pressable and is reported as a press on the
    // card. On Android it is not itself a stop for accessibility services, while its children
    // still can be.
    return (
      <View ref={ref} style={container}>
        <Pressable importantForAccessibility="no" onPress={() => dispatchPress(PressArea.CARD_ITEM)}>
          {shouldShowIdentity(listItem.type) && !isVideoTab && (
            <Identity
              listItem={listItem}
              listInfo={listInfo}
              onPress={dispatchPress}
              showMyContent={props.showIdentityMyContent ?? false}
              isSubscribed={isSubscribed}
            />
          )}
          <ContentView {...videoProps} listItem={listItem} listInfo={listInfo} onPress={dispatchPress} />
          {shouldShowFooter(listItem.type) && (
            <FooterView listItem={listItem} onPress={dispatchPress} reactingRefId={reactingRefId} />
          )}
        </Pressable>
      </View>
    );
  }),
);

function NotInterestedHint() {
  const style = useThemeStyle(hintStyle);
  return (
    <HintView
      icoImage="icoNotInterested"
      title={t('iAmNotInterested')}
      content={
        <Text maxFontSizeMultiplier={titleGrowth} style={style.content}>
          {t('notInterestedContent')}
        </Text>
      }
    />
  );
}

const hintStyle = StyleFactory.createStyle(({ colors }) => ({
  content: { ...cardText(14, 21), color: colors.primaryText },
}));
