/*
 * Draws the bar that switches theme and text size, and keeps both in the page address. The theme
 * changes in place through the store, with the address updated beside it. A new text size loads
 * the page again, so the address is what carries the theme across.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { isDarkModeSelector, toggleDarkMode } from '../../../App/Config/userSetting';
import { type AppDesign, ThemedSwitch, useAppDesign } from '../../../App/design/kit';

/** The steps of a phone's text-size setting. */
const TEXT_SIZES = [0.85, 1, 1.15, 1.3, 1.5];

/**
 * Read once at load and then changed by both controls, so each keeps the other's parameter.
 */
const search = new URLSearchParams(location.search);
/**
 * A missing, zero or unreadable value becomes 1, and `?text=1.3` becomes 1.3. A size outside the
 * list, such as 1.2, highlights no button.
 */
const currentSize = Number(search.get('text')) || 1;

function openWithSize(size: number) {
  search.set('text', String(size));
  // Assigning this makes the browser load the page anew, which also discards the store.
  location.search = search.toString();
}

export function Settings() {
  const dispatch = useDispatch();
  const isDark = useSelector(isDarkModeSelector);
  const { style, theme } = useAppDesign(createStyle);

  const toggle = (value: boolean) => {
    // The store changes the page now; the address only matters at the next load.
    dispatch(toggleDarkMode(value));
    if (value) search.set('dark', '1');
    else search.delete('dark');
    // Replacing the entry avoids both a reload and an extra step for the back button.
    history.replaceState(history.state, '', `?${search}`);
  };
  // Each sample is drawn at its own size, 14 * 1.3 = 18.2 for instance. Font scaling is off so
  // that the current setting isn't applied on top.
  return (
    <View style={style.bar}>
      <View style={style.group}>
        {TEXT_SIZES.map((size, index) => (
          <TouchableOpacity
            key={size}
            accessibilityLabel={`text-size-${index}`}
            accessibilityRole="button"
            style={[style.size, size === currentSize && style.currentSize]}
            onPress={() => openWithSize(size)}
          >
            <Text allowFontScaling={false} style={[style.text, { fontSize: 14 * size }]}>
              字
            </Text>
          </TouchableOpacity>
        ))}
      </View>
      <View style={style.group}>
        <Text allowFontScaling={false} style={style.text}>
          深色模式
        </Text>
        <ThemedSwitch
          accessibilityLabel="dark-mode"
          customTrackColor={{ true: theme.colors.button.P1 }}
          value={isDark}
          onValueChange={toggle}
        />
      </View>
    </View>
  );
}

const createStyle = ({ cornerRadius, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 56,
      paddingHorizontal: spacing.m,
      borderBottomWidth: 1,
      borderBottomColor: colors.stroke.S1,
      backgroundColor: colors.background.L1,
    },
    group: { flexDirection: 'row', alignItems: 'center', gap: spacing.xxs },
    size: {
      width: 36,
      height: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: cornerRadius.m,
    },
    currentSize: { backgroundColor: colors.background.L5 },
    text: { ...typography.font.regular, fontSize: 14, color: colors.typographyAndIcon.P2 },
  });
