/*
 * Draws a button that opens the share sheet for a link, and lets its owner start the same sharing
 * through a ref. A tap and the ref both lead to `shareContent`, which first tracks the event, then
 * prepares the link and hands everything to `share`. What the button shows is chosen separately,
 * in `content`.
 */
import { isValidElement, type ReactElement, type Ref, useImperativeHandle } from 'react';
import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import type { ShareResult } from '../../../platform/share';
import { UTM_TRACK_SHARE_PARAM, UTM_TRACK_SHARE_SCREEN_CAP_PARAM } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { Images } from '../../Images/images';
import { appendParams } from '../../shell/deepLink/webLink';
import { share } from '../../utilities/shareSheet';
import { spokenText, testProps } from '../accessibility/testProps';
import { type AppDesign, useAppDesign } from '../kit';

export interface ShareButtonRef {
  /** Shares the button's content, with a picture of the screen if one is given. */
  shareContent: (imageUrl?: string) => void;
}

interface ShareButtonProps {
  ref?: Ref<ShareButtonRef>;
  url: string;
  title?: string;
  message?: string;
  footer?: string;
  /** The icon, as a picture or drawn by the caller. */
  image?: ImageSourcePropType | ReactElement;
  /** Drawn in place of any icon. */
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  isFetching?: boolean;
  loadingColor?: string;
  /**
   * Blocks taps only: `shareContent` called through the ref still shares.
   */
  enabled?: boolean;
  /**
   * Takes the place of sharing on a tap. The caller can still share through the ref, for instance
   * once it has a picture.
   */
  onPress?: () => void;
  onShared?: (result: ShareResult) => void;
  gaCategory?: string;
  gaAction?: string;
  gaMessage?: Record<string, unknown>;
  fireTracker?: () => void;
  needAddUtmTracking?: boolean;
  testPropsId?: string;
}

export function ShareButton({
  ref,
  url,
  title = '',
  message = title,
  footer,
  image,
  label,
  labelStyle,
  style: ownStyle,
  isFetching = false,
  loadingColor,
  enabled = true,
  onPress,
  onShared,
  gaCategory,
  gaAction,
  gaMessage,
  fireTracker,
  needAddUtmTracking = false,
  testPropsId,
}: ShareButtonProps) {
  const { style } = useAppDesign(createStyle);

  const shareContent = (imageUrl?: string) => {
    // Tracked only with both a category and an action; `fireTracker` runs either way, before the
    // sheet opens and whatever the reader then does.
    if (gaCategory && gaAction) Tracker.trackEvent(gaCategory, gaAction, gaMessage);
    fireTracker?.();
    // A picture of the screen gets its own tracking parameters, so the two ways of sharing can be
    // told apart. They are added to the link only with `needAddUtmTracking`.
    const tracking = imageUrl ? UTM_TRACK_SHARE_SCREEN_CAP_PARAM : UTM_TRACK_SHARE_PARAM;
    const link = needAddUtmTracking ? appendParams(url, tracking) : url;
    share({ title, message, footer, imageUrl, url: link, messageSeparator: '\n' }, onShared);
  };
  // Without a dependency list the handle is renewed after each render, so the ref shares the
  // current link and title and not those of the first render.
  useImperativeHandle(ref, () => ({ shareContent }));

  // The first match wins: spinner, label, drawn icon, picture. An empty label counts as none.
  const content = () => {
    if (isFetching) return <ActivityIndicator color={loadingColor} />;
    if (label) {
      return (
        <Text allowFontScaling={false} style={labelStyle}>
          {label}
        </Text>
      );
    }
    if (isValidElement(image)) return image;
    // A given `style` applies to both the button and its picture, and replaces the defaults whole:
    // size and tint have to come with it.
    const iconStyle = (ownStyle as StyleProp<ImageStyle>) ?? style.icon;
    return <Image source={(image as ImageSourcePropType) ?? Images.sharebtn} style={iconStyle} />;
  };
  return (
    <TouchableOpacity
      {...testProps(testPropsId)}
      {...spokenText(label)}
      accessibilityRole="button"
      disabled={!enabled}
      hitSlop={12}
      style={ownStyle ?? style.container}
      onPress={() => (onPress ? onPress() : shareContent())}
    >
      {content()}
    </TouchableOpacity>
  );
}

const createStyle = ({ sizing, theme }: AppDesign) =>
  StyleSheet.create({
    container: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
    icon: { width: sizing.s, height: sizing.s, tintColor: theme.colors.typographyAndIcon.P1 },
  });
