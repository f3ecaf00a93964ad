/*
 * Fits the shared header buttons to an issue's article list, marking its share events with the
 * list type all.
 */
import { IssueHeaderButtons } from './IssueHeaderButtons';

interface IssueMoreHeaderRightProps {
  issueId?: number;
  url?: string;
  message: string;
}

export function IssueMoreHeaderRight({ issueId, url, message }: IssueMoreHeaderRightProps) {
  const gaMessage = { button: 'share', issue_id: issueId, list_type: 'all' };
  return <IssueHeaderButtons url={url} message={message} gaMessage={gaMessage} />;
}
