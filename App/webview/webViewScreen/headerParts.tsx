/*
 * Draws the pieces of the web page's header: a title bar, a back arrow and an icon button for the
 * right side. They hold no state; the caller passes in the texts, the icon and the press handlers.
 * Each gets a test label and spoken text, so changing those props affects both tests and screen
 * readers.
 */
import { Image, type ImageSourcePropType, Text, TouchableOpacity, View } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { headerIconStyles } from '../../design/header/headerIconStyles';
import { useAppDesign } from '../../design/kit';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

/** The page's title, over its address where the reader should know whose page it is. */
export function WebViewTitleBar({ title, url }: { title?: string; url?: string }) {
  // The container carries the spoken text for title and address together. An empty title draws no
  // line, while the address is drawn whenever it is not undefined, so a caller hides it by leaving
  // it out.
  const style = useThemeStyle(themeStyles);
  return (
    <View
      {...testProps(accessibilityLabels.WEBVIEW_TITLE_CONTAINER)}
      {...spokenText(title, url)}
      accessibilityRole="text"
      style={style.titleBar}
    >
      {Boolean(title) && (
        <Text allowFontScaling={false} numberOfLines={1} style={style.title}>
          {title}
        </Text>
      )}
      {url !== undefined && (
        <Text allowFontScaling={false} numberOfLines={1} style={style.url}>
          {url}
        </Text>
      )}
    </View>
  );
}

export function HeaderBackButton({ handlePress }: { handlePress: () => void }) {
  const style = useThemeStyle(themeStyles);
  return (
    <TouchableOpacity
      {...testProps(accessibilityLabels.HEADER.BACK_BTN)}
      {...spokenText(t('back'))}
      accessibilityRole="button"
      onPress={handlePress}
    >
      <Image source={Images.icoBack} style={style.back} />
    </TouchableOpacity>
  );
}

interface HeaderRightProps {
  iconSource?: ImageSourcePropType;
  onPress?: () => void;
}

export function HeaderRight({ iconSource, onPress }: HeaderRightProps) {
  const { style } = useAppDesign(headerIconStyles);
  // Without an icon there is nothing to press, so a plain view with the placeholder style takes
  // the button's place.
  if (!iconSource) return <View style={style.rightPlaceholder} />;
  return (
    <TouchableOpacity
      {...testProps(accessibilityLabels.HEADER.RIGHT_BTN)}
      {...spokenText(t('moreOptions'))}
      accessibilityRole="button"
      hitSlop={12}
      onPress={onPress}
    >
      <View style={style.rightWrapper}>
        <Image source={iconSource} style={style.rightIcon} />
      </View>
    </TouchableOpacity>
  );
}

/**
 * The back icon is 24 wide with a margin of 12 on each side, which makes the touchable area 24 +
 * 12 + 12 = 48 in both directions. Shrinking the margin shrinks what the reader can hit.
 */
const themeStyles = StyleFactory.createStyle(({ colors, style }) => ({
  titleBar: { flexDirection: 'column', justifyContent: 'center' },
  title: { ...style.h3, textAlign: 'left' },
  url: style.p3Dim,
  back: { width: 24, height: 24, margin: 12, tintColor: colors.secondaryText },
}));
