/*
 * Draws one service card: a thumbnail with the title, an optional description, and a footer with
 * the service's tag and an optional button. The card's data decides which parts appear, and the
 * host may restyle the frame and the texts. A press on the frame and one on the button lead to the
 * same callback. The outer view takes the ref, so that the widget can measure where the row
 * stands.
 */
import type { Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { readableInDark } from '../../design/theme/readableInDark';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import type { ServiceCard } from './getCardApi';
import { ServiceButton } from './ServiceButton';

/**
 * These come last in the style arrays, so they override the card's own styles property by
 * property.
 */
export interface ServiceItemStyles {
  widgetShadowStyle?: StyleProp<ViewStyle>;
  widgetTitleStyle?: StyleProp<TextStyle>;
  widgetDescriptionStyle?: StyleProp<TextStyle>;
}

interface ServiceItemProps {
  card: ServiceCard;
  customStyle?: ServiceItemStyles;
  /**
   * Serves the frame and the button inside it. The innermost touchable takes the touch, so one
   * press makes one call.
   */
  onPress: () => void;
  ref?: Ref<View>;
}

const THUMBNAIL_PLACEHOLDER = Images.thumbPlaceHolder_square;
/**
 * Goes to getMultiplier along with the H5 size for the title and the B3 size for the description;
 * the result caps how far the system's font size can enlarge them.
 */
const TEXT_GROWTH = 6;

/** One card: what it is about, and the service that it leads to. */
export function ServiceItem({ card, customStyle, onPress, ref }: ServiceItemProps) {
  const { style, typography } = useAppDesign(createStyle);
  const { title, description, image, serviceIcon, serviceName, serviceColor, buttonText } = card;
  // Renamed, because title already stands for the card's own title here.
  const { title: titleSizes, body } = typography.sizeAndSpacing;
  // collapsable={false} keeps Android from flattening the outer view away. Without a native view
  // behind the ref, useRowReach would have nothing to measure.
  return (
    <View ref={ref} collapsable={false}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={onPress}
        style={[style.frame, customStyle?.widgetShadowStyle]}
      >
        <View style={style.top}>
          <FastImage source={{ uri: image }} defaultSource={THUMBNAIL_PLACEHOLDER} style={style.thumbnail} />
          <Text
            maxFontSizeMultiplier={getMultiplier(titleSizes.H5, TEXT_GROWTH)}
            numberOfLines={2}
            style={[style.title, customStyle?.widgetTitleStyle]}
          >
            {title}
          </Text>
        </View>
        {description ? (
          <Text
            maxFontSizeMultiplier={getMultiplier(body.B3, TEXT_GROWTH)}
            numberOfLines={3}
            style={[style.description, customStyle?.widgetDescriptionStyle]}
          >
            {description}
          </Text>
        ) : null}
        <View style={style.footer}>
          <ServiceTag icon={serviceIcon} name={serviceName} color={serviceColor} />
          {buttonText ? <ServiceButton label={buttonText} color={serviceColor} onPress={onPress} /> : null}
        </View>
      </TouchableOpacity>
    </View>
  );
}

interface ServiceTagProps {
  icon?: string;
  name?: string;
  color?: string;
}

function ServiceTag({ icon, name, color }: ServiceTagProps) {
  const { style, theme } = useAppDesign(createStyle);
  const isDark = theme.colorScheme === 'dark';
  // The service's colour is adapted only in the dark theme, against background L2, which is also
  // the card's background. In the light theme it is used unchanged, and without a colour the text
  // stays P2.
  const textColor = color && isDark ? readableInDark(color, theme.colors.background.L2) : color;
  return (
    <View style={style.tag}>
      <FastImage source={{ uri: icon }} defaultSource={THUMBNAIL_PLACEHOLDER} style={style.tagIcon} />
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[style.tagText, textColor ? { color: textColor } : null]}
      >
        {name}
      </Text>
    </View>
  );
}

/**
 * The tag and its text may shrink while the button keeps its fixed width, so a long service name
 * is cut off instead of pushing the button out. The title's flex of 1 gives it the width that the
 * thumbnail leaves over.
 */
const createStyle = ({ cornerRadius, shadow, sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    frame: {
      ...shadow.m,
      gap: spacing.s,
      padding: spacing.s,
      borderRadius: cornerRadius.m,
      backgroundColor: colors.background.L2,
    },
    top: { flexDirection: 'row', gap: spacing.s },
    thumbnail: { width: 88, height: 88, borderRadius: 3 },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      flex: 1,
      color: colors.typographyAndIcon.P1,
    },
    description: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.P2,
    },
    footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.s },
    tag: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    tagIcon: { width: sizing.s, height: sizing.s, borderRadius: cornerRadius.s },
    tagText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      flexShrink: 1,
      color: colors.typographyAndIcon.P2,
    },
  });
