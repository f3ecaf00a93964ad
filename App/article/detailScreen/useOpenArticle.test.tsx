/*
 * Follows `isLoaded` of one open article through a series of store actions, using the real root
 * reducer, so the hook and the reducer are tested together.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { rootReducer } from '../../shell/store/rootReducer';
import { ArticleActions as Actions, type ArticleAction } from '../articleState';
import { useOpenArticle } from './useOpenArticle';

it('counts as loaded after a failed reload, also while another article loads', async () => {
  const store = configureStore({
    reducer: rootReducer,
    // Switches off Redux Toolkit's development checks of state and actions, which this test
    // doesn't need.
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = await renderHook(() => useOpenArticle('1'), { wrapper });
  const isLoadedAfter = async (action: ArticleAction) => {
    await act(async () => store.dispatch(action));
    return result.current.isLoaded;
  };

  expect(await isLoadedAfter(Actions.articleRequest('1'))).toBe(false);
  expect(await isLoadedAfter(Actions.articleSuccess('1', { articleId: 1, blocks: [] }))).toBe(true);
  expect(await isLoadedAfter(Actions.articleRequest('1'))).toBe(false);
  // The reload failed, but the body from the first load is still there to show.
  expect(await isLoadedAfter(Actions.articleFailure('1', 'NETWORK_ERROR'))).toBe(true);
  // Loading is under way again, but for article 2: the entry of article 1 is still the one that
  // had settled, so it stays loaded.
  expect(await isLoadedAfter(Actions.articleRequest('2'))).toBe(true);
});
