export { defaultAdConfig } from './adConfigDefaults';
export { parseAdConfigData, parseAdConfigDataV2 } from './adConfigParsers';
export type * from './adConfigTypes';
