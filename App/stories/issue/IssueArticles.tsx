/*
 * Draws one block of an issue as a header, a limited number of article cards and, when there are
 * more, a button that opens the rest. Each press is tracked with the same block details and pushes
 * a screen. Article numbers run through the whole issue, so an article's click event gives its
 * position among all of them, not within the block.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { NormalImageItem } from '../../lists/cards/normalItem/NormalImageItem';
import { ArticleContentType, type ArticleListItem, ListType } from '../../lists/listTypes';
import { pushAction, type ScreenNavigation } from '../../shell/navigation/navigation';
import type { ArticlesBlock, IssueRecord } from '../issueRecord';
import { MAX_SHOWN_ARTICLES } from '../issueSagas';
import { IssueBlockHeader } from './IssueBlockHeader';
import { issueIdText, trackIssueClick } from './issueEvents';
import { ShowMoreButton } from './ShowMoreButton';

interface IssueArticlesProps {
  issue: IssueRecord;
  navigation: ScreenNavigation;
  block: ArticlesBlock;
  blockIndex: number;
  /** The first article's number among all of the issue. */
  firstArticleNumber: number;
}

/** The first articles of a block, and the way to the others. */
export const IssueArticles = memo(function IssueArticles(props: IssueArticlesProps) {
  const { issue, navigation, block, blockIndex, firstArticleNumber } = props;
  const style = useThemeStyle(themeStyles);
  // The block may hold more articles than are shown: with exactly MAX_SHOWN_ARTICLES there is no
  // button, with one more it appears.
  const { articles, title } = block;
  // A block without an id or title is reported with null instead of undefined.
  const blockDetails = { block_id: block.blockId ?? null, block_title: title ?? null };

  function openArticle({ articleId }: ArticleListItem['data'], articleNumber: number) {
    trackIssueClick(issueIdText(issue), {
      ...blockDetails,
      item_id: articleId,
      item_type: 'article',
      item_position: String(articleNumber),
      button: 'content',
    });
    navigation.dispatch(pushAction('ArticleDetail', { articleId }));
  }

  // The block is passed on by index as well as by id, as the id may be missing. The click event
  // gives the block's index as its position, whereas an article's click gives the article number.
  function openMore() {
    const { issueId, blockAd } = issue;
    const { blockId } = block;
    const listParams = { listType: ListType.ISSUE_MORE };
    navigation.dispatch(
      pushAction('IssueMore', { issueId, blockIndex, blockId, blockAd, title, listParams }),
    );
    trackIssueClick(issueIdText(issue), {
      ...blockDetails,
      button: 'more_articles',
      item_position: String(blockIndex),
    });
  }

  return (
    <View style={style.container}>
      <IssueBlockHeader title={title} blockIndex={blockIndex} />
      {articles.slice(0, MAX_SHOWN_ARTICLES).map(({ data }, index) => {
        // With a firstArticleNumber of 7, the third card has index 2 and number 9. The number also
        // serves as the key, being unique within the block.
        const articleNumber = firstArticleNumber + index;
        // An original image without a URL, or with an empty one, gives way to the main image.
        const hasImage = Boolean(data.originalImage?.cdnUrl);
        return (
          <NormalImageItem
            key={articleNumber}
            title={data.title}
            imageUri={getMediaImageUrl(hasImage ? data.originalImage : data.mainImage, MediaSize.W320) ?? ''}
            showImageCountBadge={data.contentType === ArticleContentType.PHOTOSTORY}
            imageCount={data.imageCount}
            duration={data.video?.duration}
            showFooter
            publishTime={data.publishTime}
            mainCategory={data.mainCategory}
            mainCategoryId={data.mainCategoryId}
            isSponsored={data.isSponsored}
            isFeatured={data.isFeatured}
            hasSeparator={index !== MAX_SHOWN_ARTICLES - 1}
            listIndex={index}
            testIdScreenName="issueDetail"
            onPressItem={() => openArticle(data, articleNumber)}
          />
        );
      })}
      {articles.length > MAX_SHOWN_ARTICLES && (
        <ShowMoreButton block={block} blockIndex={blockIndex} onPress={openMore} />
      )}
    </View>
  );
});

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  container: { backgroundColor: colors.foreground },
}));
