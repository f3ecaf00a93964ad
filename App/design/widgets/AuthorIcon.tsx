/*
 * Draws a picture as a circle, with the default avatar in its place while there is no address or
 * loading has failed. `FastImage` makes that choice; a missing `source` reaches it as an empty
 * address, which it treats as none.
 */
import { StyleSheet, View } from 'react-native';
import { Images } from '../../Images/images';
import { type AppDesign, useAppDesign } from '../kit';
import { FastImage } from './FastImage';

interface AuthorIconProps {
  imageSize: number;
  /** The picture's address. */
  source?: string | null;
  withBorder?: boolean;
}

export function AuthorIcon({ imageSize, source, withBorder = false }: AuthorIconProps) {
  const { style } = useAppDesign(createStyle);
  // Shared by the container and the picture, so that both are cut alike: a size of 40 gives a
  // radius of 20.
  const round = { borderRadius: imageSize / 2 };
  return (
    <View
      style={[style.container, round, { width: imageSize, height: imageSize }, withBorder && style.border]}
    >
      <FastImage
        source={{ uri: source ?? '' }}
        defaultSource={Images.defaultAvatar}
        style={[style.image, round]}
      />
    </View>
  );
}

const createStyle = ({ stroke, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    container: { backgroundColor: colors.background.L6 },
    border: { borderWidth: 3, borderColor: colors.stroke.S1 },
    image: {
      width: '100%',
      height: '100%',
      resizeMode: 'cover',
      borderWidth: stroke.s,
      borderColor: colors.stroke.S1,
    },
  });
