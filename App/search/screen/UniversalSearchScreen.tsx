/*
 * Shows either the landing view or the results, depending on whether the local `searchTerm` is
 * empty. The search bar, a pressed label and the keyword of a link all go through
 * `submitSearchRequest`, which sets that term, reports the search to analytics and stores the
 * keyword and the history entry. Clearing the field empties the local term alone, so the keyword
 * in the store stays.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { memo, useCallback, useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch } from '../../shell/store/hooks';
import { InitialScreen } from '../landing/InitialScreen';
import { useLandingHandlers } from '../landing/useLandingHandlers';
import { ResultScreen } from '../results/ResultScreen';
import { ShownSearch } from '../results/ShownSearch';
import { searchHistoryAdd } from '../searchHistoryState';
import { searchUpdateKeyword } from '../universalSearchState';
import { SearchBar } from './SearchBar';

/** A link's keyword; one with broken escapes stands as it came. */
function decodeKeywords(keywords: string): string {
  // `decodeURI` throws on a malformed escape. "100%" therefore comes back unchanged instead of
  // breaking the screen.
  try {
    return decodeURI(keywords);
  } catch {
    return keywords;
  }
}

/**
 * Asked when a touch starts that no deeper view has claimed. Answering false closes the keyboard
 * without this view taking over the gesture.
 */
function closeKeyboard() {
  Keyboard.dismiss();
  return false;
}

export const UniversalSearchScreen = memo(() => {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'UniversalSearch'>, 'UniversalSearch'>>();
  const { theme } = useAppDesign(() => null);
  const { top } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const landingHandlers = useLandingHandlers();
  /** The results are shown for as long as there is one. */
  const [searchTerm, setSearchTerm] = useState('');
  // The route may be opened without params, which leaves both values undefined.
  const { keywords, screenName } = params ?? {};

  const submitSearchRequest = useCallback(
    (term: string) => {
      setSearchTerm(term);
      Tracker.trackEvent(EVT_CATEGORY.SEARCH_BAR, EVT_ACTION.SEARCH, {
        screen: screenName || null,
        searchText: term,
      });
      // This also stamps the time of the search, so submitting the same term later renews the time
      // in the filters of the tabs.
      dispatch(searchUpdateKeyword(term));
      dispatch(searchHistoryAdd(term));
    },
    [dispatch, screenName],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the link that opens the screen searches
  useEffect(() => {
    if (keywords) submitSearchRequest(decodeKeywords(keywords));
  }, []);

  const { L0, L1 } = theme.colors.background;
  // Shared with the bar, so that the top of the screen and the area behind it change colour
  // together.
  const backgroundColor = searchTerm ? L1 : L0;
  return (
    <View onStartShouldSetResponder={closeKeyboard} style={{ flex: 1, paddingTop: top, backgroundColor }}>
      <SearchBar
        autoFocus={!keywords}
        backgroundColor={backgroundColor}
        searchTerm={searchTerm}
        submitSearchRequest={submitSearchRequest}
        onClearSearchTerm={() => setSearchTerm('')}
      />
      {searchTerm ? (
        <ShownSearch searchTerm={searchTerm}>
          <ResultScreen />
        </ShownSearch>
      ) : (
        <InitialScreen {...landingHandlers} onPressLabel={submitSearchRequest} />
      )}
      <ToastrBar />
    </View>
  );
});
// `memo` wraps an arrow function without a name, so the name that developer tools show is set
// here.
UniversalSearchScreen.displayName = 'UniversalSearchScreen';
