import type { Ref } from 'react';
import type { CommonListScreenHandle, CommonListScreenProps } from './commonListScreenProps';

export { getAdCustomParams } from './adCustomParams';
export type { CommonListScreenHandle, CommonListScreenProps } from './commonListScreenProps';

/** The one news feed of the app: home tabs, channels, the video tab and issue blocks embed it. */
export function CommonListScreen(_props: CommonListScreenProps & { ref?: Ref<CommonListScreenHandle> }) {
  return null;
}
