/*
 * Lays out the article's header buttons and hands each press back to the screen, keeping no state
 * of its own. The speech button is mounted only while `speech` is given, so `speechButtonRef` has
 * no handle to call at other times.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import {
  TTSHeaderButton,
  type TTSHeaderButtonHandle,
  type TTSHeaderButtonProps,
} from '../../media/speech/TTSHeaderButton';
import { HeaderMenuButton } from '../headerButtons/HeaderMenuButton';
import { HomeButton } from '../headerButtons/HomeButton';
import { articleScreenStyle } from './articleScreenStyle';

interface ArticleHeaderButtonsProps {
  /** Nothing when the article can't be read aloud. */
  speech?: TTSHeaderButtonProps;
  speechButtonRef: Ref<TTSHeaderButtonHandle>;
  onPressHome: () => void;
  onPressMore: () => void;
}

export function ArticleHeaderButtons({
  speech,
  speechButtonRef,
  onPressHome,
  onPressMore,
}: ArticleHeaderButtonsProps) {
  const style = useThemeStyle(articleScreenStyle);
  // The row runs in reverse: the menu button, first here, stands at the right edge and the home
  // button ends up furthest left.
  return (
    <View style={style.headerButtons}>
      <HeaderMenuButton onPress={onPressMore} />
      {speech && <TTSHeaderButton {...speech} ref={speechButtonRef} />}
      <HomeButton onPress={onPressHome} />
    </View>
  );
}
