import { forwardRef, memo } from 'react';
import { View } from 'react-native';
import type { CardItemProps } from './cardItemProps';

export type { CardItemProps } from './cardItemProps';

export const CardItem = memo(forwardRef<View, CardItemProps>((_props, ref) => <View ref={ref} />));
