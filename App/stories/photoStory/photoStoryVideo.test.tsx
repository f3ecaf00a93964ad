/*
 * Renders the waterfall list with a single self-hosted video of an issue, starts it, and checks
 * that the native player gets an ad address exactly when the issue doesn't block ads.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { renderShell } from '../../shell/root/shellTestSupport';
import type { IssueRecord } from '../issueRecord';
import { PhotoStoryWaterfallList } from './PhotoStoryWaterfallList';
import { getPhotoStoryMedia } from './photoStoryMedia';

test.each([true, false])('a video of an issue whose ads are blocked: %s', async (blockAd) => {
  const video = { blockType: 'video', type: 'self_host_video', videoId: 'v1', duration: 10 };
  // With no article given, the video block becomes the first and only item.
  const issue = { issueId: 35, blockAd, blocks: [video] } as unknown as IssueRecord;
  await renderShell(
    <NavigationContainer>
      <PhotoStoryWaterfallList
        issue={issue}
        imageItems={getPhotoStoryMedia(undefined, issue)}
        relatedArticles={[]}
        shouldFetchRelatedArticles={false}
        onReachEndCallback={jest.fn()}
        onViewableItemsChangedCallback={jest.fn()}
      />
    </NavigationContainer>,
  );
  const { data, viewabilityConfigCallbackPairs } = screen.UNSAFE_getByType(FlatList).props;
  const token = { item: data[0], index: 0, isViewable: true };
  // Nothing is laid out or scrolled in the test, so the list is told by hand that its first row is
  // visible, before the press.
  await act(async () =>
    viewabilityConfigCallbackPairs[0].onViewableItemsChanged({ changed: [token], viewableItems: [token] }),
  );
  fireEvent.press(screen.getByRole('button', { name: /^播放影片/ }));
  const [player] = screen.UNSAFE_root.findAll(
    ({ type }: { type: unknown }) => String(type) === 'RNZeloVideoView',
  );
  expect(Boolean(player.props.params.adVastUrl)).toBe(!blockAd);
});
