import { useRef, useState } from 'react';
import { Text, type TextProps } from 'react-native';

interface ReadMoreTextViewProps extends TextProps {
  /** Told once, with whether the text is longer than its lines. */
  onReady?: (isTruncated: boolean) => void;
}

/** Measures itself whole, then cut to its lines; it shows once it is cut. */
export function ReadMoreTextView({ numberOfLines, onReady, style, ...props }: ReadMoreTextViewProps) {
  const [isMeasured, setIsMeasured] = useState(false);
  const wholeHeight = useRef<number>(undefined);
  return (
    <Text
      {...props}
      numberOfLines={isMeasured ? numberOfLines : undefined}
      style={[style, !isMeasured && { opacity: 0 }]}
      onLayout={({ nativeEvent }) => {
        const { height } = nativeEvent.layout;
        if (wholeHeight.current === undefined) {
          wholeHeight.current = height;
          setIsMeasured(true);
        } else if (height < wholeHeight.current - 0.01) {
          wholeHeight.current = 0;
          onReady?.(true);
        }
      }}
    />
  );
}
