export { trackArticleDetailData } from './articlePayload';
export { trackBranchLinkData, trackDeepLinkData } from './linkPayloads';
export {
  getItemId,
  getTrackingItemLabels,
  getTrackingItemSource,
  getTrackingItemType,
  getTrackingUiLabel,
  type TrackedListItem,
} from './listItemPayloads';
export { getLoginSuccessPayload, getLoginViewPayload } from './loginPayloads';
export { getPiwikUrl, joinObjectValues, type Payload, safeguardPayload } from './payloadText';
