/*
 * Shows the controls of the article's speech while it plays or is paused, and nothing in other
 * states. The speech state comes from useTtsState, and presses go to the shared TTSPlayer; the bar
 * itself keeps only whether it is folded, which language it shows and whether languages can be
 * switched. The owner hears of audio and language presses before the player acts on them.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { TTSLanguage, type TTSLanguageValue } from '../ttsSettingState';
import { ControlButton } from './ControlButton';
import { TTSPlayer } from './TTSPlayer';
import { TTSState } from './ttsState';
import { useTtsState } from './useTtsState';

interface TTSBarProps {
  article: Pick<ArticleRenderObject, 'title'>;
  /** The language that the reader prefers. */
  defaultLanguage?: TTSLanguageValue;
  onLanguageChange: (language: TTSLanguageValue) => void;
  onPressAudioControl: () => void;
}

/** Steers the reading while it goes on, over the lower right of the article. */
export function TTSBar({
  article,
  defaultLanguage = TTSLanguage.HK,
  onLanguageChange,
  onPressAudioControl,
}: TTSBarProps) {
  const { style } = useAppDesign(createStyle);
  const state = useTtsState();
  const [isCollapsed, setIsCollapsed] = useState(true);
  // Keeps the shown language next to the preference it came from, so that a new preference can be
  // told from a switch made in the bar.
  const [language, setLanguage] = useState({ shown: defaultLanguage, preferred: defaultLanguage });
  // Sets state while drawing, which React answers by drawing again at once. Storing the new
  // preference makes the condition false, so this happens once per change.
  if (language.preferred !== defaultLanguage) {
    setLanguage({ shown: defaultLanguage, preferred: defaultLanguage });
  }
  const [hasLanguages, setHasLanguages] = useState(false);

  useEffect(() => {
    let isShown = true;
    // The language button stays hidden until the answer is yes; a failed query leaves it hidden.
    TTSPlayer.isLanguageSupported().then(
      (isSupported) => isShown && setHasLanguages(isSupported),
      () => undefined,
    );
    return () => {
      // An answer that comes after unmounting is then ignored.
      isShown = false;
    };
  }, []);

  // Has to stand below the hooks, which must run in the same order at every drawing. The bar stays
  // mounted, so its state outlasts the silence.
  if (state !== TTSState.Playing && state !== TTSState.Paused) return null;

  const isPlaying = state === TTSState.Playing;
  const isCantonese = language.shown === TTSLanguage.HK;
  return (
    <View accessibilityLabel={article.title} style={style.bar}>
      <ControlButton
        accessibilityLabel={t(isCollapsed ? 'tts.expand' : 'tts.collapse')}
        image={isCollapsed ? Images.icoAudioBtnArrowLeft : Images.icoAudioBtnArrowRight}
        customStyle={style.button}
        onPress={() => setIsCollapsed(!isCollapsed)}
      />
      {!isCollapsed && (
        <>
          <ControlButton
            accessibilityLabel={t(isPlaying ? 'tts.pause' : 'tts.resume')}
            image={isPlaying ? Images.icoAudioBtnPaused : Images.icoAudioBtnPlaying}
            customStyle={style.button}
            onPress={() => {
              onPressAudioControl();
              // The same call serves both faces of the button, pause and resume.
              TTSPlayer.playAudio();
            }}
          />
          {hasLanguages && (
            <ControlButton
              accessibilityLabel={t(isCantonese ? 'tts.cantoneseFull' : 'tts.mandarinFull')}
              image={isCantonese ? Images.icoAudioBtnCantonese : Images.icoAudioBtnMandarin}
              customStyle={style.button}
              onPress={() => {
                const other = isCantonese ? TTSLanguage.CN : TTSLanguage.HK;
                // Only shown changes. Were preferred changed too, the check above would see a
                // difference from the prop and put the old language back.
                setLanguage({ ...language, shown: other });
                onLanguageChange(other);
                TTSPlayer.switchLanguage();
              }}
            />
          )}
          <ControlButton
            accessibilityLabel={t('tts.stop')}
            image={Images.galleryCloseBtn}
            customStyle={style.button}
            onPress={() => {
              // The bar isn't unmounted by a stop, so without this the next reading would begin
              // with it unfolded.
              setIsCollapsed(true);
              TTSPlayer.stop();
            }}
          />
        </>
      )}
    </View>
  );
}

/**
 * Also the width of a button, which makes each one a square as high as the bar.
 */
const BAR_HEIGHT = 48;
const BAR_BOTTOM = 76;

const createStyle = ({ cornerRadius, shadow, theme }: AppDesign) =>
  StyleSheet.create({
    bar: {
      ...shadow.m,
      position: 'absolute',
      right: 0,
      bottom: BAR_BOTTOM,
      height: BAR_HEIGHT,
      flexDirection: 'row',
      borderTopLeftRadius: cornerRadius.m,
      borderBottomLeftRadius: cornerRadius.m,
      backgroundColor: theme.colors.button.P1,
    },
    button: { width: BAR_HEIGHT, height: BAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  });
