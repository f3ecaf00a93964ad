/*
 * Joins the reducers of the app's features into the one reducer that createAppStore wraps for
 * persistence. The keys given to combineReducers are the names in the state, so many imports
 * rename a plain `reducer` to the key it is to have. The API objects bring their own keys and pass
 * over foreign actions, whereas the other slices get each action and have to return their state
 * unchanged when it doesn't concern them.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { reducer as article } from '../../article/articleState';
import { reducer as app } from '../../Config/appState';
import { userSettingReducer } from '../../Config/userSetting';
import { reducer as comments } from '../../comments/commentsState';
import { reducer as commentsUI } from '../../comments/commentsUIState';
import { reducer as overlayActivityIndicator } from '../../design/activityIndicator/overlayActivityIndicatorState';
import { reducer as permission } from '../../design/permission/permissionState';
import { reducer as popUpAlert } from '../../design/popUpAlert/popUpAlertState';
import { reducer as toastr } from '../../design/toast/toastrState';
import { reducer as promptMessage } from '../../engagement/promptMessages/promptMessageState';
import { reducer as review } from '../../engagement/review/reviewState';
import { reducer as splashScreen } from '../../engagement/splashScreen/splashScreenState';
import { reducer as homeMenu } from '../../home/homeMenu/homeMenuState';
import { reducer as serviceMenuV2 } from '../../home/services/serviceMenuV2State';
import { reducer as shortcut } from '../../home/shortcut/shortcutState';
import { commonListReducer } from '../../lists/commonListState';
import { ottListReducer } from '../../lists/ottListState';
import { reducer as ttsSetting } from '../../media/ttsSettingState';
import { reducer as videoSetting } from '../../media/videoSettingState';
import { reducer as myMembershipPoint } from '../../member/points/myMembershipPointState';
import { reducer as transactionList } from '../../member/points/transactionListState';
import { reducer as ticketing } from '../../member/tickets/ticketingState';
import { reducer as walletV2 } from '../../member/wallet/walletV2State';
import { reducer as network } from '../../network/networkState';
import { reducer as bookmarkSlice } from '../../personal/bookmarkState';
import { reducer as browsingHistory } from '../../personal/browsingHistoryState';
import { reducer as myContent } from '../../personal/myContentState';
import { reducer as hotTags } from '../../search/hotTagsState';
import { reducer as searchHistory } from '../../search/searchHistoryState';
import { reducer as universalSearch } from '../../search/universalSearchState';
import { sessionReducer } from '../../session/sessionState';
import { tokensReducer } from '../../session/tokens/tokensState';
import { reducer as debug } from '../../settings/debugState';
import { reducer as issue } from '../../stories/issueState';
import { reducer as reactions } from '../../stories/reactionsState';
import { reducer as deepLink } from '../deepLink/deepLinkState';
import { reducer as startup } from '../startup/startupState';
import { apiReducers } from './apiObjects';
import type { RootState } from './rootState';

/**
 * The API reducers sit at the top level under their reducerPath, where RTK Query looks for its
 * state. A key repeated further down would silently replace one that was spread in. Some keys
 * differ from the import: `session` holds sessionReducer, and the activity indicator is one level
 * deeper, at state.ui.overlayActivityIndicator. A slice has to return an initial state for
 * undefined, since combineReducers throws otherwise, and the whole state keeps its identity when
 * no slice has returned a new value.
 */
export const rootReducer: Reducer<RootState> = combineReducers({
  ...apiReducers,
  app,
  article,
  comments,
  commentsUI,
  commonList: commonListReducer,
  homeMenu,
  hotTags,
  issue,
  myContent,
  ottList: ottListReducer,
  permission,
  popUpAlert,
  promptMessage,
  reactions,
  startup,
  ticketing,
  toastr,
  tokens: tokensReducer,
  ui: combineReducers({ overlayActivityIndicator }),
  universalSearch,
  searchHistory,
  userSetting: userSettingReducer,
  videoSetting,
  walletV2,
  serviceMenuV2,
  deepLink,
  bookmarkSlice,
  debug,
  network,
  shortcut,
  review,
  browsingHistory,
  ttsSetting,
  splashScreen,
  myMembershipPoint,
  transactionList,
  session: sessionReducer,
});
