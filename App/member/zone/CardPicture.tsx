import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { FastImage } from '../../design/widgets/FastImage';

interface CardPictureProps {
  uri?: string;
  aspectRatio: number;
}

/** A card's whole picture, before black where it has another shape. */
export function CardPicture({ aspectRatio, uri }: CardPictureProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={[style.box, { aspectRatio }, Boolean(uri) && style.ground]}>
      <FastImage resizeMode="contain" source={{ uri }} style={style.picture} />
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    box: {
      width: '100%',
      overflow: 'hidden',
      borderTopLeftRadius: 10,
      borderTopRightRadius: 10,
      backgroundColor: colors.background.L4,
    },
    ground: { backgroundColor: colors.static.black },
    // A little larger, or a picture of the box's own shape would leave a hairline of the ground.
    picture: { width: '100%', height: '100%', transform: [{ scale: 1.01 }] },
  });
