import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { LoadNotice } from '../../design/widgets/LoadNotice';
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
  const { issue, isOffline, hasFailed, retry } = useIssue(issueId, {
    retrieveDetail: false,
    isCurrentScreen,
  });
  if (!issue) {
    return isOffline || hasFailed ? (
      <View style={containerStyle}>
        <LoadNotice isOffline={isOffline} onRetry={retry} />
      </View>
    ) : null;
  }
  const open = () => onPress?.(issue);
  return (
    <TouchableOpacity accessible={false} activeOpacity={0.8} onPress={open} style={containerStyle}>
      <IssueCover issue={issue} isRoundCorner isShowInIssueDetail={false} onReadMorePressed={open} />
    </TouchableOpacity>
  );
}
