import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, type TextProps } from 'react-native';

interface ReadMoreTextViewProps extends TextProps {
  /** Told once, with whether the text is longer than its lines. */
  onReady?: (isTruncated: boolean) => void;
}

/** Measures itself whole, then cut to its lines; it shows once it is cut. */
export function ReadMoreTextView({ numberOfLines, onReady, style, ...props }: ReadMoreTextViewProps) {
  const text = useRef<Text>(null);
  const [wholeHeight, setWholeHeight] = useState<number>();
  const isMeasured = wholeHeight !== undefined;

  const takeHeight = useEffectEvent((height: number) => {
    if (isMeasured) onReady?.(wholeHeight > height + 0.01);
    else setWholeHeight(height);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once whole and once cut
  useEffect(() => {
    const frame = requestAnimationFrame(() =>
      text.current?.measure((_x, _y, _width, height) => takeHeight(height)),
    );
    return () => cancelAnimationFrame(frame);
  }, [isMeasured]);

  return (
    <Text
      {...props}
      ref={text}
      numberOfLines={isMeasured ? numberOfLines : undefined}
      style={[style, !isMeasured && { opacity: 0 }]}
    />
  );
}
