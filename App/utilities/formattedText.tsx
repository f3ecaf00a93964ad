/*
 * Turns text with `<fm-…>` tags into inline React Native text. `splitFormattedText` cuts the
 * string into typed pieces, with `readSpan` deciding whether a tag is well formed, and
 * `renderPiece` then draws one piece at a time. Spans don't nest: the inside of a span is shown as
 * it stands.
 */
import { type ReactElement, useContext } from 'react';
import { Text } from 'react-native';
import { ThemeContext } from '../design/theme';
import { openURL } from '../shell/navigation/navigation';

type TextPiece =
  | { kind: 'plain'; text: string }
  | { kind: 'colour'; text: string; colour: string }
  | { kind: 'screen'; text: string; routeName: string }
  | { kind: 'webLink'; text: string; url: string };

interface Navigation {
  navigate: (routeName: string) => void;
}

/**
 * The closing tag must be of the same kind as the opening one, and the first such tag ends the
 * span. The inner text may run over several lines.
 */
const SPAN = /^<fm-(clr|nav|lnk):([^>]*)>([\s\S]*?)<\/fm-\1>/;
const COLOUR = /^#[0-9a-f]{6}$/i;

/** The span at the start of the text with its tags' whole length, or nothing if it isn't well formed. */
function readSpan(text: string): { piece: TextPiece; length: number } | undefined {
  // Without a match the empty list leaves `whole` undefined.
  const [whole, kind, target, inner] = SPAN.exec(text) ?? [];
  if (whole === undefined || (kind === 'clr' && !COLOUR.test(target))) {
    return undefined;
  }
  // The keys must match the kinds that `SPAN` lets through, or the lookup below would find no
  // piece.
  const pieces: Record<string, TextPiece> = {
    clr: { kind: 'colour', text: inner, colour: target },
    nav: { kind: 'screen', text: inner, routeName: target },
    lnk: { kind: 'webLink', text: inner, url: target },
  };
  return { piece: pieces[kind], length: whole.length };
}

/** Splits at the tags. From a tag that isn't well formed on, the text stands as written. */
export function splitFormattedText(text: string): TextPiece[] {
  const pieces: TextPiece[] = [];
  let rest = text;
  while (rest) {
    const start = rest.indexOf('<fm-');
    if (start !== 0) {
      const plain = start < 0 ? rest : rest.slice(0, start);
      pieces.push({ kind: 'plain', text: plain });
      // The rest now starts with a tag or is empty, so the next round reads a span or the loop
      // ends.
      rest = rest.slice(plain.length);
      continue;
    }
    const span = readSpan(rest);
    pieces.push(span?.piece ?? { kind: 'plain', text: rest });
    // Moves past the tags as well as the inner text. Without a span the whole rest has just been
    // pushed, and the empty string ends the loop.
    rest = span ? rest.slice(span.length) : '';
  }
  return pieces;
}

/**
 * A component of its own because the theme comes from a hook, which `renderPiece`, a plain
 * function called in a loop, shouldn't use.
 */
function ScreenLink({ text, onPress }: { text: string; onPress: () => void }) {
  const { colors } = useContext(ThemeContext);
  return (
    <Text accessibilityRole="link" style={{ color: colors.highlight }} onPress={onPress}>
      {text}
    </Text>
  );
}

function renderPiece(piece: TextPiece, index: number, navigation?: Navigation) {
  switch (piece.kind) {
    case 'colour':
      return (
        <Text key={index} style={{ color: piece.colour }}>
          {piece.text}
        </Text>
      );
    case 'screen':
      // A caller that gives no navigation gets the words without a link, since a press could lead
      // nowhere.
      return navigation ? (
        <ScreenLink key={index} text={piece.text} onPress={() => navigation.navigate(piece.routeName)} />
      ) : (
        piece.text
      );
    case 'webLink':
      return (
        <Text key={index} accessibilityRole="link" onPress={() => openURL(piece.url)}>
          {piece.text}
        </Text>
      );
    default:
      return piece.text;
  }
}

/** Inline text with its coloured and tappable spans; the caller's own text element gives the style. */
export const formattedTextViewParser = (
  text: string | null | undefined,
  navigation?: Navigation,
): ReactElement => (
  <>{splitFormattedText(text ?? '').map((piece, index) => renderPiece(piece, index, navigation))}</>
);
