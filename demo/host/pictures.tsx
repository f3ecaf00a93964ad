import { useEffect, useRef, useState } from 'react';
import { type ImageProps, type ImageResizeMode, type ImageStyle, StyleSheet } from 'react-native';
import { Image as FullImage, View as PlainView } from 'react-native-web';

const objectFit: Partial<Record<ImageResizeMode, 'cover' | 'contain' | 'fill' | 'scale-down'>> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
};

const styles = StyleSheet.create({ frame: { flexBasis: 'auto', zIndex: 0 } });
const fill = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  borderRadius: 'inherit',
} as const;

function uriOf(source: unknown): string | undefined {
  if (typeof source === 'string') return source || undefined;
  const uri = (source as { uri?: unknown } | null | undefined)?.uri;
  return typeof uri === 'string' && uri !== '' ? uri : undefined;
}

/**
 * A picture as one element of the browser. React Native Web loads each picture three times, draws it twice and
 * follows its size, which a feed full of icons feels; only tints, blurs and patterns need that.
 */
function PlainPicture({
  accessibilityLabel,
  'aria-label': label = accessibilityLabel,
  defaultSource,
  onError,
  onLoad,
  onLoadEnd,
  onLoadStart,
  resizeMode,
  source,
  src,
  style,
  ...viewProps
}: ImageProps) {
  const { resizeMode: styledMode, ...frame }: ImageStyle = StyleSheet.flatten(style) ?? {};
  const uri = uriOf(src ?? source);
  const [settled, setSettled] = useState<{ uri?: string; hasFailed?: boolean }>({});
  const startListener = useRef(onLoadStart);
  startListener.current = onLoadStart;
  useEffect(() => {
    if (uri) startListener.current?.();
  }, [uri]);

  const standIn = uriOf(defaultSource);
  const hasFailed = settled.uri === uri && settled.hasFailed;
  const isLoaded = uri !== undefined && settled.uri === uri && !hasFailed;
  const fit = { ...fill, objectFit: objectFit[resizeMode ?? styledMode ?? 'cover'] };
  return (
    <PlainView {...viewProps} aria-label={label} style={[styles.frame, frame]}>
      {standIn && !isLoaded && <img alt="" draggable={false} src={standIn} style={fit} />}
      {uri && !hasFailed && (
        <img
          // A view that is used again must not show its former picture meanwhile.
          key={uri}
          alt=""
          draggable={false}
          src={uri}
          style={fit}
          onLoad={({ currentTarget: { naturalHeight: height, naturalWidth: width } }) => {
            if (standIn) setSettled({ uri });
            onLoad?.({ nativeEvent: { source: { uri, width, height } } } as never);
            onLoadEnd?.();
          }}
          onError={() => {
            setSettled({ uri, hasFailed: true });
            onError?.({ nativeEvent: { error: `Failed to load resource ${uri}` } } as never);
            onLoadEnd?.();
          }}
        />
      )}
    </PlainView>
  );
}

function Picture(props: ImageProps) {
  const { resizeMode, tintColor }: ImageStyle = StyleSheet.flatten(props.style) ?? {};
  const needsMore =
    props.tintColor || tintColor || props.blurRadius || (props.resizeMode ?? resizeMode) === 'repeat';
  return needsMore ? <FullImage {...props} /> : <PlainPicture {...props} />;
}

export const Image = Object.assign(Picture, {
  getSize: FullImage.getSize,
  prefetch: FullImage.prefetch,
  queryCache: FullImage.queryCache,
  resolveAssetSource: FullImage.resolveAssetSource,
});
