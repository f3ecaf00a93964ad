import { StyleFactory } from '../theme/StyleFactory';

export const rowFrame = StyleFactory.createStyle(({ style }) => ({ row: style.listItem.container }));
