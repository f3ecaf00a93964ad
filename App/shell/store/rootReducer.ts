import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { uid2Api } from '../../ads/uid2Api';
import { trackApi } from '../../analytics/trackApi';
import { reducer as article } from '../../article/articleState';
import { getCardApi } from '../../article/getCardApi';
import { reducer as app } from '../../Config/appState';
import { userSettingReducer } from '../../Config/userSetting';
import { commentApi } from '../../comments/commentApi';
import { reducer as comments } from '../../comments/commentsState';
import { reducer as commentsUI } from '../../comments/commentsUIState';
import { reducer as overlayActivityIndicator } from '../../design/activityIndicator/overlayActivityIndicatorState';
import { reducer as permission } from '../../design/permission/permissionState';
import { reducer as popUpAlert } from '../../design/popUpAlert/popUpAlertState';
import { reducer as toastr } from '../../design/toast/toastrState';
import { notificationCenterApi } from '../../engagement/notificationCenterApi';
import { promptMessageApi } from '../../engagement/promptMessageApi';
import { reducer as promptMessage } from '../../engagement/promptMessageState';
import { reducer as review } from '../../engagement/reviewState';
import { reducer as splashScreen } from '../../engagement/splashScreenState';
import { homeMenuApi } from '../../home/homeMenu/homeMenuApi';
import { reducer as homeMenu } from '../../home/homeMenu/homeMenuState';
import { appRemoteConfigApi } from '../../home/services/appRemoteConfigApi';
import { reducer as serviceMenuV2 } from '../../home/services/serviceMenuV2State';
import { shortcutApi } from '../../home/shortcut/shortcutApi';
import { reducer as shortcut } from '../../home/shortcut/shortcutState';
import { weatherApi } from '../../home/weather/weatherApi';
import { commonListReducer } from '../../lists/commonListState';
import { ottListReducer } from '../../lists/ottListState';
import { reducer as ttsSetting } from '../../media/ttsSettingState';
import { reducer as videoSetting } from '../../media/videoSettingState';
import { currencyApi } from '../../member/currencyApi';
import { memberZoneApi } from '../../member/memberZoneApi';
import { reducer as myMembershipPoint } from '../../member/myMembershipPointState';
import { reducer as ticketing } from '../../member/ticketingState';
import { reducer as transactionList } from '../../member/transactionListState';
import { reducer as walletV2 } from '../../member/walletV2State';
import { reducer as network } from '../../network/networkState';
import { bookmarkApi } from '../../personal/bookmarkApi';
import { reducer as bookmarkSlice } from '../../personal/bookmarkState';
import { reducer as browsingHistory } from '../../personal/browsingHistoryState';
import { reducer as myContent } from '../../personal/myContentState';
import { reducer as hotTags } from '../../search/hotTagsState';
import { newsFeedApi } from '../../search/newsFeedApi';
import { searchApi } from '../../search/searchApi';
import { reducer as searchHistory } from '../../search/searchHistoryState';
import { reducer as universalSearch } from '../../search/universalSearchState';
import { accountsApi } from '../../session/accountsApi';
import { authApi } from '../../session/authApi';
import { membershipApi } from '../../session/membershipApi';
import { sessionReducer } from '../../session/sessionState';
import { tokensReducer } from '../../session/tokens/tokensState';
import { reducer as debug } from '../../settings/debugState';
import { zendeskApi } from '../../settings/zendeskApi';
import { reducer as issue } from '../../stories/issueState';
import { reactionApi } from '../../stories/reactionApi';
import { reducer as reactions } from '../../stories/reactionsState';
import { reducer as deepLink } from '../deepLink/deepLinkState';
import { reducer as startup } from '../startup/startupState';
import type { RootState } from './rootState';

export const rootReducer: Reducer<RootState> = combineReducers({
  app,
  article,
  comments,
  commentsUI,
  commentApi: commentApi.reducer,
  commonList: commonListReducer,
  homeMenu,
  hotTags,
  issue,
  myContent,
  ottList: ottListReducer,
  permission,
  popUpAlert,
  promptMessage,
  promptMessageApi: promptMessageApi.reducer,
  reactions,
  reactionApi: reactionApi.reducer,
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
  zendeskApi: zendeskApi.reducer,
  memberZoneApi: memberZoneApi.reducer,
  newsFeedApi: newsFeedApi.reducer,
  appRemoteConfigApi: appRemoteConfigApi.reducer,
  serviceMenuV2,
  bookmarkApi: bookmarkApi.reducer,
  deepLink,
  getCardApi: getCardApi.reducer,
  bookmarkSlice,
  debug,
  searchApi: searchApi.reducer,
  network,
  uid2Api: uid2Api.reducer,
  shortcut,
  shortcutApi: shortcutApi.reducer,
  homeMenuApi: homeMenuApi.reducer,
  review,
  browsingHistory,
  ttsSetting,
  splashScreen,
  notificationCenterApi: notificationCenterApi.reducer,
  currencyApi: currencyApi.reducer,
  membershipApi: membershipApi.reducer,
  myMembershipPoint,
  transactionList,
  trackApi: trackApi.reducer,
  session: sessionReducer,
  accountsApi: accountsApi.reducer,
  authApi: authApi.reducer,
  weatherApi: weatherApi.reducer,
});
