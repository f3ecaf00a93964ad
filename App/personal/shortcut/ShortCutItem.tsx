/*
 * Draws one shortcut as a cell with an icon, a title, a corner mark while editing and an arrow
 * when it has children to unfold. The cell holds no state: the props decide what it shows, and a
 * tap goes to the edit, open or expand handler of the parent. The arrow is a separate button below
 * the content, so unfolding never triggers the main press. Without a handler for the main press
 * the same content is drawn in a plain view.
 */
import { memo } from 'react';
import {
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { ChannelIcon } from '../../lists/channelHeader/ChannelIcon';
import { getShortcutCellProps } from './shortcutCellProps';
import { shortCutItemWidth } from './shortcutGeometry';
import type { ShownShortcut } from './shortcutSections';

interface ShortCutItemProps {
  shortCut: ShownShortcut;
  /** Draws the mark that adds or removes the shortcut. */
  isEditing?: boolean;
  /**
   * Only turns the arrow and sets the accessibility state; the children themselves are drawn
   * elsewhere by the parent.
   */
  isExpanded?: boolean;
  /** Without any of these the cell can't be pressed. */
  onClick?: (shortCut: ShownShortcut) => void;
  onClickEdit?: (id: string) => void;
  onClickExpand?: (shortCut: ShownShortcut) => void;
  customStyle?: StyleProp<ViewStyle>;
  /**
   * Hides the arrow even when the shortcut has children.
   */
  disableExpand?: boolean;
}

/**
 * memo compares the props shallowly, so a cell skips a render only if shortCut, the handlers and
 * customStyle all keep their identity.
 */
export const ShortCutItem = memo(function ShortCutItem(props: ShortCutItemProps) {
  const { shortCut, isEditing = false, isExpanded = false, onClick, onClickEdit, onClickExpand } = props;
  const { style } = useAppDesign(createStyle);
  const { children, id, imagePath, isCustomShortCut, title } = shortCut;
  // Boolean matters here: a bare length of 0 would reach the JSX below as a number, and React
  // Native can't draw a number outside a Text.
  const isExpandable = !props.disableExpand && Boolean(children?.length);

  // Editing passes on just the id, opening the whole shortcut. If there is no onClickEdit, a tap
  // opens the shortcut even while editing.
  const press = () => {
    if (isEditing && onClickEdit) onClickEdit(id);
    else onClick?.(shortCut);
  };
  // Mirrors the branches of press and must change with them. With only onClickEdit given, for
  // example, the cell can be pressed while editing and not otherwise.
  const isPressable = Boolean((isEditing && onClickEdit) || onClick);
  const content = (
    <>
      <ChannelIcon imagePath={imagePath} iconStyle={style.icon} />
      <Text allowFontScaling={false} numberOfLines={1} style={style.title}>
        {title}
      </Text>
      {isEditing && (
        <View style={[style.mark, isCustomShortCut && style.removeMark]}>
          <Image source={isCustomShortCut ? Images.icoCloseBar : Images.icoAdd} style={style.markIcon} />
        </View>
      )}
    </>
  );

  return (
    <View style={[style.cell, props.customStyle]}>
      {isPressable ? (
        <TouchableOpacity
          {...getShortcutCellProps(shortCut, isEditing)}
          onPress={press}
          style={style.content}
        >
          {content}
        </TouchableOpacity>
      ) : (
        <View style={style.content}>{content}</View>
      )}
      {isExpandable && onClickExpand && (
        <TouchableOpacity
          accessibilityLabel={title}
          accessibilityRole="button"
          accessibilityState={{ expanded: isExpanded }}
          onPress={() => onClickExpand(shortCut)}
          style={style.expand}
        >
          <Image source={isExpanded ? Images.icoUpArrow : Images.icoDownArrow2} style={style.arrow} />
        </TouchableOpacity>
      )}
    </View>
  );
});

const MARK_SIZE = 20;

/**
 * A dark theme outlines the cell with a border, and other themes set it off with a shadow. The
 * mark repeats the corner radius of the cell at its top right, so that it fills the corner without
 * sticking out.
 */
const createStyle = ({
  cornerRadius,
  shadow,
  sizing,
  spacing,
  theme: { colors, colorScheme },
  typography,
}: AppDesign) =>
  StyleSheet.create({
    cell: {
      ...(colorScheme === 'dark' ? { borderWidth: 1, borderColor: colors.stroke.S1 } : shadow.m),
      width: shortCutItemWidth,
      borderRadius: cornerRadius.m,
      backgroundColor: colors.background.L2,
    },
    content: { alignItems: 'center', paddingTop: spacing.xxs, paddingBottom: spacing.xxs },
    icon: { width: sizing.xl, height: sizing.xl, borderRadius: 7.2 },
    title: {
      ...typography.font.regular,
      fontSize: typography.size.xs,
      lineHeight: typography.lineHeight.xs,
      marginTop: spacing.xxs,
      paddingHorizontal: 2,
      textAlign: 'center',
      color: colors.typographyAndIcon.P2,
    },
    mark: {
      position: 'absolute',
      top: 0,
      right: 0,
      width: MARK_SIZE,
      height: MARK_SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderTopRightRadius: cornerRadius.m,
      borderBottomLeftRadius: cornerRadius.s,
      backgroundColor: colors.button.P1,
    },
    removeMark: { backgroundColor: colors.typographyAndIcon.S2 },
    markIcon: { width: 14, height: 14, tintColor: colors.static.white },
    expand: {
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.stroke.S1,
    },
    arrow: { width: sizing.xs, height: sizing.xs, tintColor: colors.typographyAndIcon.S1 },
  });
