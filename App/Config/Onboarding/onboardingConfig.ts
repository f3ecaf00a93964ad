/*
 * Supplies the texts, pictures and buttons of the onboarding pages, as one set for a fresh install
 * and another for an upgrade. Both sets have the same shape, which the satisfies clause at the end
 * checks, so one screen can render either. Everything is built once, when the module is first
 * imported, so the build configuration has to be readable by then.
 */
import type { ImageRequireSource } from 'react-native';
import { getBuildConfig } from '../buildConfig';

export interface OnboardingContent {
  title: string;
  description: string;
  /**
   * Both variants are required, as there is no fallback from dark to light. Each is a require call
   * with a literal path, because the React Native bundler resolves images at build time and cannot
   * follow a computed path.
   */
  image: { light: ImageRequireSource; dark: ImageRequireSource };
}

export interface OnboardingSet {
  action: { cancel: { title: string }; confirm: { actionLink: string; title: string } };
  contents: OnboardingContent[];
  /**
   * Names the set for tracking: 'first_time' for a fresh install, where the login link carries the
   * same word as its campaign, and 'update' for an upgrade.
   */
  trackingMode: string;
}

/**
 * Puts the app's own URL scheme before a path, so 'membership?action=login' becomes the scheme,
 * '://' and that text. The path goes in unencoded, query included.
 */
const appLink = (path: string) => `${getBuildConfig('URL_SCHEME_PROTOCOL_STARTS_WITH')}://${path}`;

/** Readers who have seen another version get the upgrade pages once. */
export const onboardingConfig = {
  version: 'app_4_23_0',
  freshInstall: {
    action: {
      cancel: { title: '跳過' },
      confirm: {
        actionLink: appLink('membership?action=login&service=Onboarding&campaign=first_time'),
        title: '用戶登入 / 註冊',
      },
    },
    trackingMode: 'first_time',
    contents: [
      {
        title: '自選捷徑目錄',
        description: '建立內容捷徑 自訂生活服務\n更多精彩內容任你發掘',
        image: {
          light: require('./Images/onboardingShortcut.png'),
          dark: require('./Images/onboardingShortcutDark.png'),
        },
      },
      {
        title: '内容互動列',
        description: '互動討論讚好 分享個人觀點\n精彩資訊分享至社交網絡',
        image: {
          light: require('./Images/onboardingLcsBar.png'),
          dark: require('./Images/onboardingLcsBarDark.png'),
        },
      },
      {
        title: '自選内容',
        description: '全新加入自選頻道功能\n建立您的個人內容專輯',
        image: {
          light: require('./Images/onboardingMyContent.png'),
          dark: require('./Images/onboardingMyContentDark.png'),
        },
      },
      {
        title: '我的Zelo',
        description: '註冊成為Zelo會員\n獲取積分 專享會員獨家優惠及功能',
        image: {
          light: require('./Images/onboardingMe.png'),
          dark: require('./Images/onboardingMeDark.png'),
        },
      },
    ],
  },
  upgrade: {
    action: {
      cancel: { title: '跳過' },
      confirm: { actionLink: appLink('tab?name=主頁'), title: '立即體驗' },
    },
    trackingMode: 'update',
    contents: [
      {
        title: '查閱瀏覽紀錄',
        description: '瀏覽紀錄功能\n隨時隨地重溫重要資訊',
        image: {
          light: require('./Images/onboardingBrowsingHistory.png'),
          dark: require('./Images/onboardingBrowsingHistoryDark.png'),
        },
      },
    ],
  },
} satisfies { version: string; freshInstall: OnboardingSet; upgrade: OnboardingSet };
