export {
  canUseNativePrompt,
  checkPermission,
  hasPermission,
  isGranted,
  PERMISSION_RESPONSES,
  shouldAskForPermission,
  shouldPromptAgain,
  showNativePrompt,
} from './permissionChecks';
export { PERMISSION_TYPES } from './permissionTable';

export interface PermissionRequest {
  permissionType: string;
  /** Names the feature that asks. */
  requester: string;
  /** Asks every time; otherwise only once in a period of days. */
  required: boolean;
  /** Called once when the prompt is over or was skipped: the feature checks the permission again itself. */
  callbackAfterPrompt: () => void;
}

export interface PermissionPromptRef {
  handleNoPermission: (request: PermissionRequest) => void;
}

/** The one mounted prompt. */
export let refPermissionPrompt: PermissionPromptRef | null = null;

export function setRef(prompt: PermissionPromptRef | null): void {
  refPermissionPrompt = prompt;
}

/** Asks the reader for a permission that a feature finds missing. */
export const handleNoPermission = (request: PermissionRequest): void =>
  refPermissionPrompt?.handleNoPermission(request);
