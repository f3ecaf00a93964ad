import { type ScreenCaptureEvent, ScreenCaptureUtil } from '../../../platform/screenCapture';
import { handleNoPermission, isGranted, PERMISSION_TYPES } from '../../design/permission/handleNoPermission';
import { SCREEN_CAPTURE_REQUESTER } from '../../design/permission/permissionTable';
import { getActiveRoute } from '../../shell/navigation/navigation';
import { articleRoutes } from '../articleRoutes';

type ScreenId = string | number;

interface Registration {
  key: string;
  callback: (uri: string) => void;
}

const getKey = (screen: string, id: ScreenId): string => `${screen}_${id}`;

/** The open content screens, in the order in which they were opened. */
let registrations: readonly Registration[] = [];
let isStartListened = false;
/** The reader is asked once in a run, whatever the answer. */
let isRequested = false;

async function onScreenCapture({ code, uri }: ScreenCaptureEvent): Promise<void> {
  const isOnContent = articleRoutes.includes(getActiveRoute()?.name ?? '');
  if (code === '400' && !isRequested) {
    const permissionType = PERMISSION_TYPES.PHOTO;
    if ((await isGranted(permissionType)) || !isOnContent || isRequested) return;
    isRequested = true;
    handleNoPermission({
      permissionType,
      requester: SCREEN_CAPTURE_REQUESTER,
      required: false,
      callbackAfterPrompt: () => undefined,
    });
  } else if (code === '200' && uri && isOnContent) {
    ScreenCaptureHelper.executeScreenCapture(uri);
  }
}

/** The screen in view. A link to an older screen brings it back to the front, so that it needn't be the last. */
function findReceiver(): Registration | undefined {
  const { name = '', params } = getActiveRoute() ?? {};
  const { articleId, issueId } = (params ?? {}) as { articleId?: ScreenId; issueId?: ScreenId };
  const key = getKey(name, articleId ?? issueId ?? '');
  return registrations.findLast((registration) => registration.key === key) ?? registrations.at(-1);
}

/** Hands each screenshot of the reader's to the content screen in view, which offers to share it. */
export const ScreenCaptureHelper = {
  addScreenCaptureListener(screen: string, id: ScreenId, callback: (uri: string) => void): void {
    if (!isStartListened) {
      isStartListened = true;
      ScreenCaptureUtil.startListener(onScreenCapture);
    }
    registrations = [...registrations, { key: getKey(screen, id), callback }];
  },
  removeScreenCaptureListener(screen: string, id: ScreenId): void {
    const key = getKey(screen, id);
    const last = registrations.findLastIndex((registration) => registration.key === key);
    registrations = registrations.filter((_registration, index) => index !== last);
  },
  stopScreenCaptureListener(): void {
    // Without a first registration there is nothing to stop.
    if (isStartListened) ScreenCaptureUtil.stopListener();
  },
  executeScreenCapture(uri: string): void {
    findReceiver()?.callback(uri);
  },
};
