/*
 * Draws one history entry as a news card inside a row that can be ticked. The edit flag decides
 * what a tap on the card does: it opens the item in normal use, and while editing it toggles the
 * tick as the box does.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { Checkable } from '../../design/rows/Checkable';
import { badgeStyle } from '../../lists/cards/badges';
import { NormalImageItem } from '../../lists/cards/normalItem/NormalImageItem';
import { t } from '../../localisation/i18n';
import type { HistoryRecord } from '../browsingHistoryState';

interface HistoryRowProps {
  record: HistoryRecord;
  /** Within its day. */
  index: number;
  isEditing: boolean;
  isSelected: boolean;
  onToggle: () => void;
  onOpen: () => void;
}

/**
 * Other types have no entry, so their cards get no chip. The texts are looked up once, when the
 * module loads.
 */
const KIND_LABELS: Partial<Record<string, string>> = { issue: t('issues'), photostory: t('photoStory') };

/**
 * The duration is held back while editing, and a null duration is passed on as undefined.
 */
export const HistoryRow = memo(function HistoryRow(props: HistoryRowProps) {
  const { record, index, isEditing, isSelected, onToggle, onOpen } = props;
  const kindLabel = KIND_LABELS[record.type];
  return (
    <Checkable checked={isSelected} disable={!isEditing} testPropsId={record.title} onToggle={onToggle}>
      <NormalImageItem
        title={record.title}
        imageUri={getMediaImageUrl(record.mainImage, MediaSize.W320)}
        duration={isEditing ? undefined : (record.duration ?? undefined)}
        customImageOverlay={
          kindLabel && (
            <View style={badgeStyle.chip}>
              <Text allowFontScaling={false} style={badgeStyle.text}>
                {kindLabel}
              </Text>
            </View>
          )
        }
        showFooter
        hasSeparator
        publishTime={record.publishTime}
        mainCategory={record.mainCategory}
        isFeatured={record.isFeatured}
        listIndex={index}
        testIdScreenName="browsing-history-list-related"
        onPressItem={isEditing ? onToggle : onOpen}
      />
    </Checkable>
  );
});
