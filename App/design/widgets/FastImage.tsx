import { Image, type ImageProps, type ImageURISource } from 'react-native';
import { useFailedPicture } from './useFailedPicture';

const isUsable = (source: ImageProps['source']) =>
  typeof source === 'number'
    ? !Number.isNaN(source)
    : Boolean(source && (Array.isArray(source) || (source as ImageURISource).uri));

/** A remote picture with another in its place while it has no address or after it failed to load. */
export function FastImage({ source, defaultSource, onError, ...props }: ImageProps) {
  const { uri } = (source ?? {}) as ImageURISource;
  // A recycled row gets a new address: the failure of its old picture must not hide the new one.
  const [failedUri, setFailedUri] = useFailedPicture();
  const isShown = isUsable(source) && (uri ?? '') !== failedUri;
  return (
    <Image
      {...props}
      defaultSource={defaultSource}
      source={isShown ? source : defaultSource}
      onError={(event) => {
        setFailedUri(uri ?? '');
        onError?.(event);
      }}
    />
  );
}
