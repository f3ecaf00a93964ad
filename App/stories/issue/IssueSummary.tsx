import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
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
  const { issue } = useIssue(issueId, { retrieveDetail: false, isCurrentScreen });
  if (!issue) return null;
  const open = () => onPress?.(issue);
  return (
    <TouchableOpacity accessible={false} activeOpacity={0.8} onPress={open} style={containerStyle}>
      <IssueCover issue={issue} isRoundCorner isShowInIssueDetail={false} onReadMorePressed={open} />
    </TouchableOpacity>
  );
}
