/*
 * Adds the settings and debug screens to the app's shared RouteParams by declaration merging, so
 * navigation calls to them are type-checked. It has no effect at run time.
 */
import type { NestedScreen } from '../shell/navigation/routeParams';

/** The screens of the feedback stack. */
export type FeedbackScreens = {
  FeedbackForm: { articleId?: string; entrance?: string } | undefined;
};

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    /**
     * Plain `undefined` means that the screen takes no params. A union with `undefined` makes them
     * optional, as for AccountSettings.
     */
    About: undefined;
    AccountSettings: { action?: string } | undefined;
    ApiLogger: undefined;
    ChangeFontScale: { articleId?: string } | undefined;
    /**
     * Both texts are required here, so this screen can't be opened without params.
     */
    CommonInfoScreen: { title: string; displayData: string };
    DarkModeSetting: undefined;
    DebugCommentTokenScreen: undefined;
    DebugCookieScreen: undefined;
    DebugMode: undefined;
    DebugModeSegment: undefined;
    DebugModeWeChat: undefined;
    Feedback: NestedScreen<FeedbackScreens> | undefined;
    InputSplashAdTagTest: undefined;
    NotificationSetting: undefined;
    PromptMessageTest: undefined;
    Settings: { action?: string } | undefined;
    ToastrBarTest: undefined;
    WebviewTestScreen: undefined;
  }
}
