/*
 * Turns the params of a route into its header: a back icon, a title at the left, and a right side
 * that gets the issue's id, url and message.
 */
import { screenNames } from '../../analytics/screenNames';
import { getIssueUrlById } from '../../article/renderObjects/feedItems';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import type { RouteOptionsCreator } from '../../shell/navigation/routeOptions';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { IssueMoreHeaderRight } from './IssueMoreHeaderRight';

export const issueMoreScreenNavigationOptions: RouteOptionsCreator = ({ route }) => {
  // A route opened without params gives an empty object here, so both values are undefined and the
  // title becomes an empty string.
  const { issueId, title } = (route.params ?? {}) as Partial<RouteParams['IssueMore']>;
  return {
    screenName: screenNames.ISSUE_MORE,
    title: title ?? '',
    headerTitleAlign: 'left',
    headerTitleContainerStyle: { maxWidth: '60%' },
    headerLeft: () => <HeaderLeft iconSource={Images.icoBack} />,
    // No url is built without an id, and an empty title falls back to the general text too.
    headerRight: () => (
      <IssueMoreHeaderRight
        issueId={issueId}
        url={issueId === undefined ? undefined : getIssueUrlById(issueId)}
        message={title || t('relatedArticles')}
      />
    ),
  };
};
