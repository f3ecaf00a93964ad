import { getSystemVolume } from '../../../platform/hostApp';
import { isInTtsWhitelist } from '../../Config/deviceIdentity';
import { addToast } from '../../design/toast/toastrState';
import { t } from '../../localisation/i18n';
import { TTSPlayer } from '../../media/speech/TTSPlayer';
import { getUtteranceTextFromArticle } from '../../media/speech/utterance';
import type { ArticleDetailScreenProps } from './articleScreenProps';

/** What would be read aloud; nothing where the article or the device isn't made for it. */
export function getIsTtsEnabledAndContent(props: ArticleDetailScreenProps): string | undefined {
  const { article, isTtsEnabled, ttsWhitelist } = props;
  const isOffered = isTtsEnabled && article.type !== 'videostory' && isInTtsWhitelist(ttsWhitelist);
  return isOffered ? getUtteranceTextFromArticle(article) : undefined;
}

/** Makes the article the one that the player reads. */
export function prepareSpeech(props: ArticleDetailScreenProps): void {
  const text = getIsTtsEnabledAndContent(props);
  if (text) TTSPlayer.setUtteranceParams(props.article.articleId, text, props.ttsDefaultLanguage);
}

export function warnOfSilence({ dispatch }: ArticleDetailScreenProps): void {
  getSystemVolume((volume) => {
    if (volume === 0) dispatch(addToast({ title: t('tts.vloumnZero'), toastrType: 'SUCCESS' }));
  });
}
