/*
 * Splits a text at the names of known documents and draws each name as a link inside the same
 * paragraph. The translated names serve both as the pattern to split at and as the keys to find a
 * handler, so a piece is a link only if it is written exactly as translated.
 */
import { Text } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { t } from '../../localisation/i18n';

interface TAndCContentProps {
  content?: string;
  isAlignCenter?: boolean;
  handleTapTNC?: () => void;
  handleTapPrivacyTerms?: () => void;
}

/**
 * Keys under `tAndCContent` whose texts share the one privacy handler; a further name needs an
 * entry here and a translation.
 */
const PRIVACY_KEYS = ['privacy', 'infoCollect', 'infoCollectStatement', 'promote'];

/** What the reader agrees to; the documents named in it are links. */
export function TAndCContent({
  content = t('tAndCContent.continueToAccept'),
  isAlignCenter = false,
  handleTapTNC,
  handleTapPrivacyTerms,
}: TAndCContentProps) {
  const { style, typography } = useAppDesign(createStyle);
  const handlers = new Map([
    [t('tAndCContent.tnc'), handleTapTNC],
    ...PRIVACY_KEYS.map((key) => [t(`tAndCContent.${key}`), handleTapPrivacyTerms] as const),
  ]);
  // The group in the pattern makes `split` keep the names it splits at: with the name `A`, "see
  // A." gives "see ", "A" and ".".
  const pieces = content.split(new RegExp(`(${[...handlers.keys()].join('|')})`));

  return (
    <Text
      maxFontSizeMultiplier={getMultiplier(typography.sizeAndSpacing.body.B4, 4)}
      style={[style.text, isAlignCenter && style.centred]}
    >
      {pieces.map((piece, index) =>
        handlers.has(piece) ? (
          <Text key={index} accessibilityRole="link" style={style.link} onPress={handlers.get(piece)}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  );
}

const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  ({
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.typographyAndIcon.S2,
    },
    centred: { textAlign: 'center' },
    link: { color: colors.typographyAndIcon.P2 },
  }) as const;
