/*
 * Finds the picture for an icon's name, with the general icon for a name that isn't known.
 */
import type { ImageRequireSource } from 'react-native';
import { Images } from '../../Images/images';

const icons: Record<string, ImageRequireSource> = Images.icoNotificationType;

/**
 * Own keys only, so a name like 'toString' isn't found on the prototype.
 */
export const isIconType = (icon: string): boolean => Object.hasOwn(icons, icon);

export const imageFromIconType = (icon: string): ImageRequireSource =>
  isIconType(icon) ? icons[icon] : icons.general;
