import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { ListNotice } from '../../design/widgets/ListNotice';
import { Images } from '../../Images/images';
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
  const { issue, hasFailed, retry } = useIssue(issueId, { retrieveDetail: false, isCurrentScreen });
  if (!issue) {
    return hasFailed ? (
      <View style={containerStyle}>
        <ListNotice icon={Images.icoInfo} text={t('errorHappenRetry')} onRetry={retry} />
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
