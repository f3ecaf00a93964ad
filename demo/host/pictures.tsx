import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type ImageProps, type ImageResizeMode, type ImageStyle, StyleSheet } from 'react-native';
import { unstable_createElement as createElement, Image as FullImage } from 'react-native-web';
import { isWaiting, loadSoon } from './pictureQueue';

const objectFit: Partial<Record<ImageResizeMode, 'cover' | 'contain' | 'fill' | 'scale-down'>> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
};

/** Out of the picture's frame. */
const AWAY = '-9999px 0';

/** One clear pixel: around a picture without any file the browser draws a frame. */
const NO_PICTURE = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

const styles = StyleSheet.create({
  picture: {
    position: 'relative',
    zIndex: 0,
    flexBasis: 'auto',
    flexShrink: 0,
    minWidth: 0,
    minHeight: 0,
    margin: 0,
    padding: 0,
    borderWidth: 0,
    borderStyle: 'solid',
    borderColor: 'black',
    boxSizing: 'border-box',
    display: 'flex',
  },
});

function uriOf(source: unknown): string | undefined {
  if (typeof source === 'string') return source || undefined;
  const uri = (source as { uri?: unknown } | null | undefined)?.uri;
  return typeof uri === 'string' && uri !== '' ? uri : undefined;
}

type Length = ImageStyle['width'];
const toCss = (length: Length) => (typeof length === 'number' ? `${length}px` : length);

/** Between two edges a view fills the room; the browser would keep a picture's own size there. */
const fillBetween = (start: Length, end: Length) =>
  start === undefined || end === undefined ? undefined : `calc(100% - ${toCss(start)} - ${toCss(end)})`;

function getStretch({ position, top, right, bottom, left, width, height }: ImageStyle) {
  if (position !== 'absolute') return undefined;
  return { width: width ?? fillBetween(left, right), height: height ?? fillBetween(top, bottom) };
}

/**
 * The browser shows the former picture of an element until the next one is loaded, which a recycled view must
 * not: until then it shows the stand-in or nothing.
 */
function showWaiting({ style }: HTMLImageElement, isLoaded: boolean, standIn?: string) {
  style.objectPosition = isLoaded ? '' : AWAY;
  style.backgroundImage = isLoaded || !standIn ? '' : `url("${standIn}")`;
}

/** An icon in one colour. */
function TintedPicture({ accessibilityLabel, source, style, tintColor, ...viewProps }: ImageProps) {
  const { resizeMode, tintColor: styledTint, ...frame }: ImageStyle = StyleSheet.flatten(style) ?? {};
  const mask = {
    backgroundColor: tintColor ?? styledTint,
    maskImage: `url("${uriOf(source)}")`,
    maskPosition: 'center',
    maskRepeat: 'no-repeat',
    maskSize: objectFit[viewProps.resizeMode ?? resizeMode ?? 'cover'],
  };
  return createElement('div', {
    'aria-label': accessibilityLabel,
    ...viewProps,
    style: [styles.picture, frame, mask],
  });
}

/**
 * A picture as one element of the browser. React Native Web loads each picture three times, draws it twice and
 * follows its size, which a feed full of icons feels; only blurs and patterns need that.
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
  const standIn = uriOf(defaultSource);
  const [failedUri, setFailedUri] = useState<string>();
  const startListener = useRef(onLoadStart);
  startListener.current = onLoadStart;
  useEffect(() => {
    if (uri) startListener.current?.();
    // When it is asked for again after another one, it is also tried again.
    return () => setFailedUri(undefined);
  }, [uri]);

  const shown = uri === undefined || uri === failedUri ? standIn : uri;
  const waitsOn = shown === standIn ? undefined : standIn;
  const isRemote = /^https?:/.test(shown ?? '');
  const element = useRef<HTMLImageElement>(null);
  useLayoutEffect(() => {
    if (!shown || !element.current) return;
    showWaiting(element.current, !isRemote && element.current.complete, waitsOn);
    return isRemote ? loadSoon(element.current, shown) : undefined;
  }, [shown, isRemote, waitsOn]);

  const fit = objectFit[resizeMode ?? styledMode ?? 'cover'];
  const common = { ...viewProps, 'aria-label': label };
  if (!shown) return createElement('div', { ...common, style: [styles.picture, frame] });

  const picture = {
    objectFit: fit,
    backgroundPosition: 'center',
    backgroundSize: fit === 'fill' ? '100% 100%' : fit,
    // The size of the file itself counts for nothing on a phone.
    contain: 'size',
  };
  return createElement('img', {
    ...common,
    ref: element,
    alt: '',
    draggable: false,
    src: isRemote ? NO_PICTURE : shown,
    style: [styles.picture, frame, getStretch(frame), picture],
    onLoad({ currentTarget }: { currentTarget: HTMLImageElement }) {
      // The picture before this one came late.
      if (isWaiting(currentTarget)) return;
      const { naturalHeight: height, naturalWidth: width } = currentTarget;
      showWaiting(currentTarget, true);
      if (shown !== uri) return;
      onLoad?.({ nativeEvent: { source: { uri, width, height } } } as never);
      onLoadEnd?.();
    },
    onError({ currentTarget }: { currentTarget: HTMLImageElement }) {
      if (shown !== uri || isWaiting(currentTarget)) return;
      setFailedUri(uri);
      onError?.({ nativeEvent: { error: `Failed to load resource ${uri}` } } as never);
      onLoadEnd?.();
    },
  });
}

function Picture(props: ImageProps) {
  const { resizeMode, tintColor }: ImageStyle = StyleSheet.flatten(props.style) ?? {};
  if (props.onLayout || props.blurRadius || (props.resizeMode ?? resizeMode) === 'repeat')
    return <FullImage {...props} />;
  const isTinted = (props.tintColor || tintColor) && uriOf(props.source);
  return isTinted ? <TintedPicture {...props} /> : <PlainPicture {...props} />;
}

export const Image = Object.assign(Picture, {
  getSize: FullImage.getSize,
  prefetch: FullImage.prefetch,
  queryCache: FullImage.queryCache,
  resolveAssetSource: FullImage.resolveAssetSource,
});
