/*
 * Draws feed cards in their many forms on one scrolling page. `CardsPage` loads three pages of the
 * feed from the configured gateway, keeps one row for each kind it finds and adds the altered
 * copies made by `edgeCases`. The app's own `CardItem` draws them, inside the store, theme and
 * navigation that are set up at the end. Below them come the article header and `NormalImageItem`
 * in three layouts.
 */
import { NavigationContainer } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { AppRegistry, ScrollView, Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { type FeedItem, handleFeedItems } from '../../../App/article/renderObjects/feedItems';
import type { Media } from '../../../App/article/renderObjects/media';
import { getBuildConfig } from '../../../App/Config/buildConfig';
import { ThemeProvider } from '../../../App/design/theme/ThemeContext';
import { themes } from '../../../App/design/theme/themes';
import { ArticleCustomHeader } from '../../../App/lists/cards/ArticleCustomHeader';
import { CardItem } from '../../../App/lists/cards/CardItem';
import type { CardCallbacks } from '../../../App/lists/cards/cardPresses';
import { NormalImageItem } from '../../../App/lists/cards/normalItem/NormalImageItem';
import type { ArticleListItem, ListItem } from '../../../App/lists/listTypes';
import { rootReducer } from '../../../App/shell/store/rootReducer';

/** Every kind of card on one page. The address sets the theme (`dark`) and the text size (`text=1.3`). */
const theme = new URLSearchParams(location.search).has('dark') ? themes.dark : themes.light;

/**
 * Presses lead nowhere here: the returned handler logs its name, so pressing the share button
 * prints `share`.
 */
const press = (name: string) => () => console.log(name);
const callbacks: CardCallbacks = {
  onPressCardItem: press('card'),
  onPressIdentity: press('identity'),
  onPressTitle: press('title'),
  onPressGalleryImage: press('gallery image'),
  onPressGalleryMore: press('gallery more'),
  onPressViewDetails: press('view details'),
  onPressComment: press('comment'),
  onPressBookmark: press('bookmark'),
  onPressShare: press('share'),
  onPressIssueRelatedArticleImage: press('related image'),
  onPressIssueRelatedArticleTitle: press('related title'),
  onPressSubscribe: press('subscribe'),
  onPressActionButton: press('action button'),
  onPressCardContent: press('card content'),
  onPressButtonMore: press('more'),
};

const LONG_TITLE =
  '【持續更新】天文台料季候風補充抵達沿岸地區 周末氣溫驟降至攝氏12度 市民外出需添衣 山區及新界北部或再低兩三度 並有零散驟雨';

/**
 * A type guard, so that `find` and `filter` hand back article rows whose `data` can be read
 * without casts.
 */
const isArticle = (row: ListItem): row is ArticleListItem => row.type === 'article';

/** What a feed brings at its edges. */
function edgeCases(articles: ListItem[]): [string, ListItem][] {
  // Real rows serve as the base, so the copies keep whatever fields the feed gives and differ just
  // in those named below.
  const article = articles.find(isArticle);
  const issue = articles.find(({ type }) => type === 'issue');
  const unit = articles.find(({ type }) => type === 'buCard');
  const promotion = articles.find(
    (row) => row.type === 'promotionItem' && row.data.displayMode === 'big_card',
  );
  // Before the feed has loaded, or if it lacks one of the four samples, there are no edge cases at
  // all. The check on `issue.type` also narrows the type, so that `issue.data` can be read below.
  if (!article || issue?.type !== 'issue' || !unit || !promotion) return [];
  const summaries = articles.filter(isArticle).map(({ data }) => data);
  // Articles without a picture address are passed over, so the galleries below hold just pictures
  // that have one.
  const pictures = summaries.flatMap(({ mainImage }) => (mainImage?.cdnUrl ? [mainImage] : []));
  // Copies the row and its data, so the feed's own row, which the page also shows, stays as it
  // was. Fields in `data` win over the row's.
  const variantOf = (row: ListItem, name: string, data: object) =>
    [name, { ...row, data: { ...row.data, ...data } }] as [string, ListItem];
  // Starts from a big picture, but `data` is spread last: a variant that names `smallImage` gets
  // the small layout.
  const variant = (name: string, data: object) =>
    variantOf(article, name, { detailPageTopDisplay: 'image', appListViewMode: 'bigImage', ...data });
  // Lists five pictures at most but keeps the full count: 12 gives five pictures with `imageCount`
  // 12, and 3 gives three with 3. If the feed has fewer pictures, the list is shorter while the
  // count stays.
  const gallery = (imageCount: number): { gallery: Media[]; imageCount: number } => ({
    gallery: pictures.slice(0, Math.min(imageCount, 5)),
    imageCount,
  });
  // The names become React keys and test ids on the page, so a new variant needs one that no other
  // variant or kind has.
  return [
    variant('Long title', { title: LONG_TITLE, gallery: [], commentCount: 12345 }),
    variant('No picture', { mainImage: {}, gallery: [] }),
    variant('Small picture, long title', {
      title: LONG_TITLE,
      gallery: [],
      appListViewMode: 'smallImage',
    }),
    variant('Small picture, short title', {
      title: '今日天晴',
      gallery: [],
      appListViewMode: 'smallImage',
      isSponsored: true,
      isFeatured: true,
    }),
    variant('Small, no picture, no channel', {
      mainImage: {},
      gallery: [],
      appListViewMode: 'smallImage',
      mainCategory: '',
      mainCategoryIcon: '',
    }),
    variant('A very long channel name', {
      gallery: [],
      mainCategory: '大灣區生活文化藝術及創意產業專題頻道精選',
      isSponsored: true,
      isFeatured: true,
    }),
    variantOf(issue, 'Issue with articles', {
      cardViewCoverImage: issue.data.mainImage?.cdnUrl,
      cardViewArticles: [{ ...summaries[0], title: LONG_TITLE }, ...summaries.slice(1, 3)],
    }),
    ...[2, 3, 4, 5, 12].map((count) => variant(`${count} pictures`, gallery(count))),
    variant('Small, 120 pictures', { ...gallery(120), appListViewMode: 'smallImage' }),
    variant('Video without a picture', {
      mainImage: {},
      detailPageTopDisplay: 'video',
      video: { type: 'youtube', duration: 95 },
    }),
    variantOf(unit, 'Business unit, no picture, long texts', { thumbnails: [], description: LONG_TITLE }),
    variantOf(promotion, 'Promotion without a picture', { image: '' }),
  ];
}

function CardsPage() {
  const [rows, setRows] = useState<ListItem[]>([]);
  useEffect(() => {
    // The offsets 0, 20 and 40 are fixed and don't follow from the replies.
    const load = async (offset: number) => {
      const reply = await fetch(
        `${getBuildConfig('ZELO_SITE_GATEWAY_API_BASE_URL')}/v2/rfeed?offset=${offset}`,
      );
      const { items }: { items: FeedItem[] } = await reply.json();
      return handleFeedItems(items);
    };
    // The rows are set once all three pages are there, in the order of the offsets whichever reply
    // comes first. If one fails, none are shown.
    Promise.all([load(0), load(20), load(40)]).then((pages) => setRows(pages.flat()));
  }, []);

  // Keyed by name, so a later row of the same kind replaces the earlier one but keeps its place:
  // of ten plain articles, the last is shown where the first stood.
  const kinds = new Map(
    rows.map((row) => {
      const layout = row.type === 'promotionItem' ? row.data.displayMode : '';
      const isVideo = row.type === 'article' && row.data.detailPageTopDisplay === 'video';
      const hasArticles = row.type === 'issue' && row.data.cardViewArticles?.length;
      // Empty and false parts are filtered out below: a video article becomes `article video`, a
      // promotion `promotionItem big_card`, and an issue with an empty article list just `issue`.
      const name = [row.type, layout, isVideo && 'video', hasArticles && 'with articles'];
      return [name.filter(Boolean).join(' '), row];
    }),
  );
  // Undefined until the feed is there, which keeps the header and the layouts below from being
  // drawn without an article.
  const firstArticle = rows.find(isArticle)?.data;
  return (
    <ScrollView style={{ backgroundColor: theme.colors.background }}>
      {[...kinds, ...edgeCases(rows)].map(([name, row]) => (
        <View key={name} testID={name}>
          <Text style={{ margin: 8, fontSize: 11, color: theme.colors.secondaryText3 }}>{name}</Text>
          <CardItem listItem={row} callbacks={callbacks} showIdentityMyContent={row.type !== 'buCard'} />
        </View>
      ))}
      {rows.length > 0 && <CardItem listItem={rows[0]} callbacks={callbacks} isNotInterestedComponent />}
      {firstArticle && <ArticleCustomHeader article={firstArticle} onClick={press('header')} />}
      {firstArticle &&
        (['vertical', 'verticalIcon', 'grid'] as const).map((displayMode) => (
          <View key={displayMode} style={{ flexDirection: displayMode === 'grid' ? 'row' : 'column' }}>
            {[LONG_TITLE, firstArticle.title].map((title) => (
              <NormalImageItem
                key={title}
                displayMode={displayMode}
                title={title}
                imageUri={firstArticle.mainImage?.cdnUrl}
                publishTime={firstArticle.publishTime}
                mainCategory={firstArticle.mainCategory}
                isFeatured
                isSponsored
                showFooter
                hasSeparator={displayMode === 'vertical'}
                showVerticalIcon
                duration={754}
                onPressItem={press('item')}
              />
            ))}
          </View>
        ))}
    </ScrollView>
  );
}

const store = configureStore({
  reducer: rootReducer,
  // Leaves out the two development checks that walk through the state and actions; the other
  // default middleware, such as thunks, stays.
  middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
});

// The page sits inside all three providers, so that cards find the store, the theme and the
// navigation in their context.
AppRegistry.registerComponent('cards', () => () => (
  <Provider store={store}>
    <ThemeProvider value={theme}>
      <NavigationContainer>
        <CardsPage />
      </NavigationContainer>
    </ThemeProvider>
  </Provider>
));
// Must follow the registration, as it looks the component up by the same name.
AppRegistry.runApplication('cards', { rootTag: document.getElementById('root') });
