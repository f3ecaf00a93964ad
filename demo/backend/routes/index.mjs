import { activityFeedRoutes } from './activityFeed.mjs';
import { adRoutes } from './ads.mjs';
import { authorizationRoutes } from './authorization.mjs';
import { commentRoutes } from './comments.mjs';
import { currencyRoutes } from './currency.mjs';
import { gatewayRoutes } from './gateway.mjs';
import { imageRoutes } from './images.mjs';
import { membershipRoutes } from './membership.mjs';
import { memberZoneRoutes } from './memberZone.mjs';
import { miscRoutes } from './misc.mjs';
import { newsfeedRoutes } from './newsfeed.mjs';
import { pageRoutes } from './pages.mjs';
import { remoteConfigRoutes } from './remoteConfig.mjs';
import { remoteContentRoutes } from './remoteContent.mjs';
import { searchRoutes } from './search.mjs';
import { servicePageRoutes } from './servicePages.mjs';
import { socialRoutes } from './social.mjs';
import { ticketRoutes } from './tickets.mjs';
import { videoRoutes } from './videos.mjs';
import { walletRoutes } from './wallet.mjs';

/** The first route that fits a request answers it. @type {import('../http.mjs').Route[]} */
export const routes = [
  ...activityFeedRoutes,
  ...adRoutes,
  ...memberZoneRoutes,
  ...newsfeedRoutes,
  ...gatewayRoutes,
  ...imageRoutes,
  ...videoRoutes,
  ...remoteConfigRoutes,
  ...remoteContentRoutes,
  ...authorizationRoutes,
  ...membershipRoutes,
  ...currencyRoutes,
  ...ticketRoutes,
  ...walletRoutes,
  ...commentRoutes,
  ...searchRoutes,
  ...socialRoutes,
  ...miscRoutes,
  ...servicePageRoutes,
  ...pageRoutes,
];
