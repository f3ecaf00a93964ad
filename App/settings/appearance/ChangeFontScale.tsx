/*
 * Reads the stored font scale, hands it to the slider and dispatches each level that comes back,
 * so the screen keeps no copy of its own. A press outside the panel and Android's back button both
 * leave it.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { fontScaleSelector, updateFontScale } from '../../Config/userSetting';
import { useAndroidBackHandler } from '../../design/widgets/useAndroidBackHandler';
import { t } from '../../localisation/i18n';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { FontScaleSlider } from './FontScaleSlider';

/** Lies over the article, which redraws in the new size while the reader slides. */
export function ChangeFontScale() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const fontScale = useAppSelector(fontScaleSelector);
  useAndroidBackHandler(
    useCallback(() => {
      // True tells Android that the press is dealt with, so that its default action doesn't
      // follow.
      navigation.goBack();
      return true;
    }, [navigation]),
  );

  return (
    <View style={styles.layer}>
      <Pressable
        accessibilityLabel={t('close')}
        accessibilityRole="button"
        style={styles.outside}
        onPress={() => navigation.goBack()}
      />
      <FontScaleSlider
        fontScale={fontScale}
        onFontScaleChange={(level) => dispatch(updateFontScale(level))}
      />
    </View>
  );
}

/**
 * The area outside takes all the height that the panel leaves, which keeps the panel at the
 * bottom.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  outside: { flex: 1 },
});
