/*
 * Shows a picture with a line of text below it, centred in the space the parent leaves. Callers
 * may pass their own text; otherwise the default is looked up on each render.
 */
import { Image, Text, View } from 'react-native';
import { CommonStyles } from '../../design/styles/CommonStyles';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

/** In the place of content that the service no longer has. */
export function NoSuchArticle({ text = t('noSuchArticle') }: { text?: string }) {
  const style = useThemeStyle(themeStyles);
  return (
    <View style={style.container}>
      <Image source={Images.icoArticleBlank} style={style.picture} />
      <Text allowFontScaling={false} style={style.text}>
        {text}
      </Text>
    </View>
  );
}

const PICTURE_SIZE = 213;

/**
 * flexGrow lets the container fill a taller parent, which is what gives justifyContent room to
 * centre the content vertically.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  container: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE },
  text: { ...CommonStyles.display11BlankPageTxt, color: colors.secondaryText },
}));
