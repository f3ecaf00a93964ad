/*
 * Draws a round or square check box that keeps no state of its own. A press goes to onToggle, and
 * the picture changes when the owner passes the new checked value back. The picture is picked by
 * shape, then by colour scheme, then by checked.
 */
import { Image, type ImageStyle, Pressable, type StyleProp } from 'react-native';
import { Images } from '../../Images/images';
import { testProps } from '../accessibility/testProps';
import { useAppDesign } from '../kit';

export const Shape = { Circle: 'circle', Square: 'square' } as const;

/**
 * The keys are the values of Shape, so a new shape needs an entry here as well.
 */
const pictures = { circle: Images.radioIcon, square: Images.checkbox };

interface CheckBoxProps {
  checked?: boolean;
  onToggle?: () => void;
  shape?: (typeof Shape)[keyof typeof Shape];
  /**
   * Applied after the default width and height and so wins over them.
   */
  size?: StyleProp<ImageStyle>;
  testPropsId?: string;
}

export function CheckBox({
  checked = false,
  onToggle,
  shape = Shape.Circle,
  size,
  testPropsId,
}: CheckBoxProps) {
  const { style, theme } = useAppDesign(({ sizing }) => ({ image: { width: sizing.s, height: sizing.s } }));
  const { on, off, onDark, offDark } = pictures[shape];
  const [onPicture, offPicture] = theme.colorScheme === 'dark' ? [onDark, offDark] : [on, off];
  return (
    <Pressable
      {...testProps(testPropsId)}
      accessibilityRole="checkbox"
      accessibilityState={{ checked }}
      hitSlop={12}
      onPress={onToggle}
    >
      <Image source={checked ? onPicture : offPicture} style={[style.image, size]} />
    </Pressable>
  );
}
