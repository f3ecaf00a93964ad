import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { typography } from '../../design/kit/tokens';
import type { NotificationEntry } from './notificationGroup';

const PLACEHOLDER = /\{(\w+)\}/g;
const SEPARATOR = '||';
const BOLD = '<b>';

/** The message with its values put in, in bold. Services may mark pieces of a text themselves in the same way. */
export function transformMessage(message: string, data: NotificationEntry['data']): ReactNode {
  if (!data || message.search(PLACEHOLDER) < 0) return message;
  return message
    .replace(PLACEHOLDER, (placeholder, key: string) =>
      Object.hasOwn(data, key) ? `${SEPARATOR}${BOLD}${data[key]}${SEPARATOR}` : placeholder,
    )
    .split(SEPARATOR)
    .filter(Boolean)
    .map((piece, index) =>
      piece.startsWith(BOLD) ? (
        <Text key={index} style={typography.font.medium}>
          {piece.slice(BOLD.length)}
        </Text>
      ) : (
        piece
      ),
    );
}
