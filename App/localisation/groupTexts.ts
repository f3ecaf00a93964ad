/*
 * Joins the wording of the app's features into one nested object, with the profile and comment
 * texts taken from tables of their own. translationTable spreads it after generalTexts, and that
 * spread is shallow: a top-level key present in both keeps only the group from here. Marks such as
 * %{count} are filled at lookup from options of the same name, so '%{count}秒後重發' with count 30
 * reads 30秒後重發, and renaming a mark means changing its callers. Line breaks written as \n belong
 * to the text, and eventDateFormat is a date pattern, not wording.
 */
import { getBuildConfig } from '../Config/buildConfig';
import { commentKitTexts } from './commentKitTexts';
import { editProfileTexts } from './editProfileTexts';

/**
 * Computed once, when the module loads, so the build configuration must be readable by then. The
 * pattern removes any run of slashes at the end, and one is added back: a base of "host//" gives
 * "host/terms", just as "host" does. The ?? keeps replace from being called on a missing setting.
 * The address is built into the referral success text by a template literal and not as a %{…}
 * mark, so that text needs no options and t can keep it in its cache.
 */
const TERMS_URL = `${(getBuildConfig('WEBVIEW_BASE_URL') ?? '').replace(/\/+$/, '')}/terms`;

/** Texts gathered by feature, read by dotted keys. */
export const groupTexts = {
  account: {
    accountDeletionLabel: '刪除帳戶',
  },
  accountMerge: {
    cancelMerge: '取消',
    confirmMerge: '確認合併',
    mergeSuccess: '恭喜你！你已成功合併帳戶。\n頁面將於5秒後自動跳轉；\n如沒有自動跳轉，請按「繼續」。',
    errorMessage: {
      mergeFailure: '系統繁忙中，請重新再試。',
      alreadyHasPhone: '你輸入的手機號碼已綁定至另一個帳戶，請輸入其他手機號碼重試。',
      accountBanned: '此帳戶已被禁止',
      accountDeactivated: '此帳戶已被凍結，請重新登入',
    },
    retry: '重試',
  },
  appIntroPopup: {
    cancelBtn: '取消',
    actionBtn: '前往',
    confirmBtn: '確定',
  },
  authorize: {
    error: {
      invalidAuthorizeRequest: '連線異常，請轉換網路再試',
      clockOutOfSync: '請確保裝置使用系統時間',
    },
  },
  blockedNickname: {
    containsBadWords: '你輸入的文字包含敏感詞，請以其他字詞取代',
    containsSpaceEnds: '會員暱稱只限中英文字、數字和符號組成，不可設置空格',
    excessMaxLength: '會員暱稱太長',
  },
  contentBadge: {
    sponsor: '特約內容',
    feature: '精選',
  },
  commentSorting: {
    title: '選擇排序方式',
    sortByPopularity: '熱門評論',
    sortByTime: '由新至舊',
  },
  debug: {
    debugMode: '偵錯模式',
    debugModeWebview: 'Webview Test',
    debugModeWebviewInput: 'Input',
    debugModeWebviewTestBtn: 'Test',
    debugModeWebviewTestBtnNative: 'In-App Browser',
    debugModeWebviewAlertMessage: 'Please Enter the URL to proceed',
    debugScreenRemark: 'Copy-and-paste enabled, Click the value to copy',
    debugScreenCopySuccess: 'Copy to ClipBoard Success',
    debugModeSyncedSegment: 'Synced Segment',
    debugModeWeChat: 'WeChat Test',
    debugModeWeChatInput: 'WeChat Payment Json',
    debugModeWeChatPayBtn: 'Pay',
    debugModeSplashAdTagInput: 'Input Splash Ad Tag',
    debugModeSplashAdTag: 'Splash Ad Tag:\n',
    debugModeSplashAdTagSave: 'Save',
    debugModeSplashAdTagClean: 'Clean',
    debugModeSplashAdTagSaveMessage: 'Save Success',
    debugModeSplashAdTagCleanMessage: 'Clean Success',
    debugModeSplashAdTagRemark: 'Splash ad tag will take effect after restart app',
  },
  feedback: {
    contactMethod: '電郵',
    explanation: '感謝你使用Zelo！你的意見有助我們不斷改進。',
    feedback: '意見反饋',
    nickname: '暱稱（選填）',
    placeholder: '請提供您的寶貴意見',
    send: '發送',
  },
  idfa: {
    settingTitle: '個人化廣告',
    settingDescription: '允許Zelo根據你的使用習慣，提供更切合你興趣的廣告及內容。',
  },
  locationPermission: {
    btnConfirm: '允許',
    btnRedirect: '前往設定',
    permissionTitle: '允許 Zelo 取用你的位置',
    permissionDescription: '若允許取用你的位置，將可以隨時保持更新的資訊。 例如天氣，附近服務資訊等。',
  },
  memberZoneTab: {
    recommend: '推薦',
    reward: '獎賞專區',
    point: '賺分專區',
    event: '活動',
  },
  memberCenterSections: {
    accountRelated: '帳戶相關',
    others: '其他資訊',
  },
  my: {
    bookmark: '我的收藏',
    coupon: '我的優惠券',
    point: '我的積分',
    ticket: '我的電子票',
    wallet: '我的錢包',
  },
  newMember: {
    company: 'Zelo Limited',
    tncDescription:
      '本人同意Zelo Limited根據《個人資料收集聲明》使用本人的個人資料作《直接促銷》用途，並明白本人可隨時要求停止接收有關資訊。',
    agreementPromotion:
      '本人反對Zelo Limited按《個人資料收集聲明》使用本人的個人資料作《直接促銷》，包括向本人發送會員通訊、優惠及推廣資訊。',
    inputDescription: '暱稱會在你的會員帳戶及評論中顯示。',
    placeholder: '請輸入暱稱',
  },
  newLogin: {
    loginVerification: '安全驗證',
    phonePlaceholder: '請輸入手機號碼',
    verificationCodePlaceholder: '請輸入6位數字驗證碼',
    requestVerificationCode: '獲取驗證碼',
    sendVerificationCode: '發送驗證碼',
    resendVerificationCode: '%{count}秒後重發',
    continueButton: '繼續',
    phoneError: '請輸入正確手機號碼',
    accountAlreadyExists: '此號碼已綁定其他Zelo會員帳戶，請使用其他號碼',
    loginVerifying: '驗證中…',
  },
  otp: {
    errorMessage: {
      accountBanned: '此帳戶已被禁止',
      accountDeactivated: '此帳戶已被移除',
      accountInvalid: '此帳戶無效',
    },
  },
  permission: {
    photo: {
      promptDescription: '如要上傳圖片，請提供裝置相片的存取權限。',
      promptTitle: '允許 Zelo 取用你的相片',
    },
    prompt: {
      confirm: '前往設定',
      dismiss: '稍後再說',
    },
    screenCapture: {
      promptDescription: '如要要透過截圖功能分享網結，請提供裝置檔案的讀取權限。',
      promptTitle: '允許 Zelo 讀取你的檔案',
      confirm: '允許',
      dismiss: '稍後再說',
    },
  },
  photoStoryCaption: {
    expand: '展開',
    collaspe: '收起',
  },
  promptMessage: {
    toast: {
      closeButtonText: '關閉',
      dismissButtonText: '知道了',
      linkButtonText: '前往',
    },
  },
  referral: {
    alreadyReferred: {
      errorMsg: '你的帳號曾經被推薦',
      message: '每位會員只可獲推薦一次。你亦可以邀請更多朋友加入，賺取Zelo積分！',
    },
    continueInvite: '繼續邀請',
    goToBind: '立即綁定',
    goToCheck: '立即查看',
    goToInvite: '邀請朋友',
    goToLogin: '登入／登記',
    inviteDescription: '邀請朋友登記成為Zelo會員，你和朋友均可獲得Zelo積分！',
    inviteTitle: '邀請朋友',
    notYet: '稍後再說',
    notLoggedIn: {
      errorMsg: '你還沒登入',
      message: '以手機號碼登入，即可獲得推薦獎賞的Zelo積分。',
    },
    phoneBlacklisted: {
      errorMsg: '你的手機號碼未能使用',
    },
    phoneNotBinded: {
      errorMsg: '你的手機號碼未綁定',
      message: '綁定手機號碼，即可獲得推薦獎賞的Zelo積分。',
    },
    phoneNotBindedForInvite: {
      errorMsg: '你的手機號碼未綁定',
      message: '綁定手機號碼後再邀請朋友，即可獲得推薦獎賞的Zelo積分。',
    },
    redemptionPeriodExceeded: {
      errorMsg: '你的推薦碼已經過期',
      message: '推薦獎賞只適用於登記30日內的新會員。你亦可以邀請更多朋友加入，賺取Zelo積分！',
    },
    referralCodeInvalid: {
      errorMsg: '你的推薦碼已無效',
    },
    referralFail: {
      errorMsg: '你的推薦無效',
      message: '此推薦碼無效，未能獲得Zelo積分。你亦可以邀請更多朋友加入，賺取積分！',
    },
    referralSuccess: {
      message: `恭喜你獲得Zelo積分！積分將存入你的帳戶，條款及細則請參閱：${TERMS_URL}`,
    },
    shareMessage: '立即登記成為Zelo新會員，盡享會員專屬優惠！',
    shareTitle: '邀請朋友加入Zelo',
  },
  review: {
    askForFeedback: '我們需要你的意見',
    askForFeedbackMessage: '很抱歉未能令你滿意，\n請告訴我們可以如何改善。',
    askForFeedbackNegative: '稍後再說',
    askForFeedbackPositive: '我有意見',
    askForRating: '感謝您的支持！',
    askForRatingMessage: '請到應用程式商店為我們評分，支持我們繼續進步。',
    askForRatingPositive: '評分',
    askForReview: '滿意 「Zelo」嗎？',
    askForReviewMessage: '你的意見對我們非常重要。',
    askForReviewNegative: '不滿意',
    askForReviewPositive: '滿意',
    reviewFail: '未能開啟評分頁面，請稍後再試',
    thankYou: '感謝您的回應！',
    thankYouMessage: '我們會細心閱讀你的意見，不斷改進。',
  },
  remainingTime: {
    ended: '已完結',
    dayFormat: '尚餘 %{days}日 %{hours}小時',
    hourFormat: '尚餘 %{hours}小時 %{minutes}分',
  },
  shareDialog: {
    share: '分享',
    copyLink: '複製連結',
    browser: '於瀏覽器開啓',
  },
  shortCut: {
    shortcut: '捷徑',
    menu: '目錄',
    title: '頻道及服務',
    all: '所有頻道',
    custom: '我的捷徑',
    newsChannels: '內容頻道',
    allServices: '所有服務',
    edit: '編輯',
    giveUp: '放棄',
    giveUpEdit: '是否放棄編輯捷徑？',
    addShortCutMsg: '您還沒有加入捷徑 !\n加入捷徑方便查看頻道最新動向',
    toAllShortCut: '查看頻道及服務',
    longPressToSortMsg: '長按可拖移調整次序',
    editShortCutSuccess: '已成功編輯',
    removedShortCutAlertTitle: '通知：',
    removedShortCutAlertMessage:
      '請注意，以下 %{removedShortCutCount} 個頻道/服務已不存在，請先移除再繼續編輯。',
    removedShortConfirmButton: '確定及移除',
    channel: '頻道',
    service: '服務',
    clickToEnter: '點擊進入%{type}',
    clickToAdd: '點擊添加%{type}',
    nextStep: '下一步',
    pinned: '推薦捷徑',
  },
  tAndCContent: {
    continueToAccept:
      '繼續即代表你已閱讀及明白有關註冊的《條款及細則》、《私隱政策聲明》及《收集個人資料聲明》，並同意接受其約束。',
    tnc: '《條款及細則》',
    privacy: '《私隱政策聲明》',
    promote: '《直接促銷》',
    infoCollect: '《收集個人資料》',
    infoCollectStatement: '《個人資料收集聲明》',
  },
  ticketing: {
    eventStartDate: '開始時間',
    eventEndDate: '結束時間',
    eventDateFormat: 'yyyy-MM-dd HH:mm',
    ticketStatus: {
      REDEEMED: '已使用',
    },
    ticketType: '門票類別',
    zone: '區域',
    row: '行數',
    position: '座位',
  },
  uniSearch: {
    coupon: {
      redeemNow: '立即兌換',
      freeRedeem: '免積分領取',
    },
  },
  videoSetting: {
    commonSetting: {
      videoAutoPlay: {
        autoPlayInList: '於ZeloTV列表自動播放',
        wifiOnly: '只限於使用Wi-Fi時開啟',
        wifiAndCellular: '於使用數據和Wi-Fi時開啟',
        off: '關閉',
      },
      videoSubtitle: {
        tc: '繁體中文',
        sc: '简体中文',
        en: 'English',
        off: '關閉',
      },
      others: {
        videoSticky: '內容頁影片置頂',
        videoCache: '記錄觀看時間',
      },
    },
    page: {
      title: '影片播放設定',
      videoQuality: {
        auto: '自動',
        high: '較高畫質',
        low: '數據節省模式',
      },
    },
    panel: {
      title: '影片設定',
      videoQuality: {
        auto: '自動',
        high: '較高畫質',
        low: '數據節省模式',
      },
    },
    sectionFooter: {
      videoQuality:
        '此畫質設置只會更改當前觀看中的影片。如欲更改所有影片畫質設置，請到我的>設定>帳號設定>影片播放設定更改選項。',
    },
    sectionTitle: {
      videoAutoPlay: '自動播放',
      videoQuality: '畫質',
      videoSubtitle: '字幕',
      videoOthers: '影片其他設置',
    },
  },
  zendeskRequestType: {
    app: 'App&網站',
    member: '會員',
    wallet: 'Zelo錢包',
    article: '文章&影片',
    other: '其他',
  },
  zendeskSubject: {
    me: '(我的)',
    article: '(文章)',
    rating: '(評分)',
    wallet: '(錢包)',
  },
  myContent: {
    title: '自選內容頻道',
    success: '已加入至自選頻道',
    notLoginMessage: '立即登入\n緊貼最新資訊新聞',
    emptyMessage: '還沒有加入任何頻道\n更多有趣的內容等你發現',
    btnBackToRecommendation: '返回推薦頁',
    goToSubscriptionManagementMessage: '查看所有自選內容頻道',
    removeSubscribeQuestion: '確定在自選內容中移除%{channelName}？',
    subscribedTitle: '已加入',
    notSubscribedTitle: '加入自選',
    all: '所有頻道',
    subscribed: '已加入頻道',
    callForSubscribeMessage: '加入自選可緊貼頻道最新動向',
    goToSubscriptionManagementMessageInArticleList: '管理自選頻道',
  },
  editProfile: editProfileTexts,
  tts: {
    playing: '播放中',
    paused: '已暫停',
    mandarin: '普',
    mandarinFull: '普通話',
    cantonese: '廣',
    cantoneseFull: '廣東話',
    notEnoughSpace: '你的裝置沒有足夠記憶體',
    vloumnZero: '你的裝置音量現設為零，請調整音量',
    reminder: '讀播文章功能已上線，立即試聽。',
    language: '語音',
    settingTitle: '語音播放設定',
  },
  darkModeSetting: {
    title: '淺色/深色模式',
    lightMode: '淺色模式',
    darkMode: '深色模式',
    followSystem: '跟隨系統切換',
  },
  channelDetail: {
    webviewDefaultLabel: '前往「%{name}」發掘更多內容',
    webviewDefaultBtn: '前往「%{name}」',
  },
  browsingHistory: {
    reminder: '點擊可查看瀏覽記錄',
    title: '瀏覽紀錄',
    noRecord: '暫無紀錄',
    today: '今天',
    yesterday: '昨天',
    remove: '已從瀏覽記錄中移除',
  },
  commentKit: commentKitTexts,
};
