/*
 * Loads an issue without its detail and shows its cover as a card that hands the issue to onPress.
 * Without an issue it shows a notice when offline or after a failure, and nothing while the answer
 * is still awaited. An issue already at hand stays visible even if a later load fails.
 */
import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { NoSuchArticle } from '../../article/headerPieces/NoSuchArticle';
import { LoadNotice } from '../../design/widgets/LoadNotice';
import { t } from '../../localisation/i18n';
import type { IssueRecord } from '../issueRecord';
import { IssueCover } from './IssueCover';
import { useIssue } from './useIssue';

interface IssueSummaryProps {
  issueId: number;
  containerStyle?: StyleProp<ViewStyle>;
  isCurrentScreen: boolean;
  onPress?: (issue: IssueRecord) => void;
}

/** The whole content of an issue tab: a card that leads to the issue. */
export function IssueSummary({ issueId, containerStyle, isCurrentScreen, onPress }: IssueSummaryProps) {
  const { issue, isOffline, hasFailed, isGone, retry } = useIssue(issueId, {
    retrieveDetail: false,
    isCurrentScreen,
  });
  if (!issue) {
    return isOffline || hasFailed ? (
      <View style={containerStyle}>
        {isGone ? (
          <NoSuchArticle text={t('pageRemoved')} />
        ) : (
          <LoadNotice isOffline={isOffline} onRetry={retry} />
        )}
      </View>
    ) : null;
  }
  // Serves both the card and the button inside the cover, so a press on either ends in the same
  // call.
  const open = () => onPress?.(issue);
  return (
    <TouchableOpacity accessible={false} activeOpacity={0.8} onPress={open} style={containerStyle}>
      <IssueCover issue={issue} isRoundCorner isShowInIssueDetail={false} onReadMorePressed={open} />
    </TouchableOpacity>
  );
}
