import { useState } from 'react';
import { Image, type ImageProps, type ImageURISource } from 'react-native';

const isUsable = (source: ImageProps['source']) =>
  typeof source === 'number'
    ? !Number.isNaN(source)
    : Boolean(source && (Array.isArray(source) || (source as ImageURISource).uri));

/** A remote picture with another in its place while it has no address or after it failed to load. */
export function FastImage(props: ImageProps) {
  // A recycled row gets a new address: the failure of its old picture must not hide the new one.
  const { uri } = (props.source ?? {}) as ImageURISource;
  return <PictureOrDefault key={uri} {...props} />;
}

function PictureOrDefault({ source, defaultSource, onError, ...props }: ImageProps) {
  const [hasFailed, setHasFailed] = useState(false);
  const isShown = !hasFailed && isUsable(source);
  return (
    <Image
      {...props}
      defaultSource={defaultSource}
      source={isShown ? source : defaultSource}
      onError={(event) => {
        setHasFailed(true);
        onError?.(event);
      }}
    />
  );
}
