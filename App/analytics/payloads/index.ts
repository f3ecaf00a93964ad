export { trackArticleDetailData } from './articlePayload';
export { trackBranchLinkData, trackDeepLinkData } from './linkPayloads';
export {
  getItemId,
  getTrackingItemLabels,
  getTrackingItemSource,
  getTrackingItemType,
  getTrackingUiLabel,
} from './listItemPayloads';
export { getLoginSuccessPayload, getLoginViewPayload } from './loginPayloads';
export { getPiwikUrl, joinObjectValues, safeguardPayload } from './payloadText';
