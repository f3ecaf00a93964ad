/*
 * Offers two ways to open an action sheet: a function taken from a hook, and one passed as a prop
 * to a wrapped button. The sorting sheet's answer goes into local state, which the text under the
 * buttons shows. The delete sheet drops its answer, so pressing either of its options changes
 * nothing here.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { useAppDesign } from '../../../App/design/kit';
import { type ActionSheetProps, connectActionSheet } from '../../../App/design/widgets/connectActionSheet';
import { RoundedButton } from '../../../App/design/widgets/RoundedButton';
import { useThemedActionSheet } from '../../../App/design/widgets/useThemedActionSheet';
import { Section } from './Section';

/**
 * The sheet answers with a position in this list, so the cancel entry has to stay at index 3, the
 * number used below.
 */
const SORTING = ['最新留言', '最早留言', '最多讚好', '取消'];

const ConnectedButton = connectActionSheet(({ showActionSheetWithOptions }: ActionSheetProps) => (
  <RoundedButton
    title="確認刪除"
    onPress={() =>
      showActionSheetWithOptions(
        {
          title: '刪除瀏覽紀錄？',
          message: '刪除後將無法還原。',
          options: ['刪除', '取消'],
          destructiveButtonIndex: 0,
          cancelButtonIndex: 1,
        },
        () => undefined,
      )
    }
  />
));

export function ActionSheets() {
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  const { theme, typography } = useAppDesign(() => undefined);
  const [sorting, setSorting] = useState(SORTING[0]);
  return (
    <Section padded title="選項清單">
      <RoundedButton
        title="留言排序"
        onPress={() =>
          showThemedActionSheetWithOptions({ options: SORTING, cancelButtonIndex: 3 }, (index = 3) => {
            // A missing index defaults to 3, so it counts as cancel and keeps the current label;
            // index 1 shows 最早留言.
            if (index !== 3) setSorting(SORTING[index]);
          })
        }
      />
      <ConnectedButton />
      <Text
        style={{
          ...typography.font.regular,
          ...typography.sizeAndSpacing.body.B3,
          color: theme.colors.typographyAndIcon.S1,
        }}
        testID="sorting"
      >
        {sorting}
      </Text>
    </Section>
  );
}
