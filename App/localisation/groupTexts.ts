import { commentKitTexts } from './commentKitTexts';
import { editProfileTexts } from './editProfileTexts';

/** Texts gathered by feature, read by dotted keys. */
export const groupTexts = {
  account: {},
  accountMerge: {
    mergeSuccess: '恭喜你！你已成功合併帳戶。\n頁面將於5秒後自動跳轉；\n如沒有自動跳轉，請按「繼續」。',
    errorMessage: {
      mergeFailure: '系統繁忙中，請重新再試。',
      alreadyHasPhone: '你輸入的手機號碼已綁定至另一個帳戶，請輸入其他手機號碼重試。',
      accountBanned: '此帳戶已被禁止',
      accountDeactivated: '此帳戶已被凍結，請重新登入',
    },
  },
  appIntroPopup: {},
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
  contentBadge: {},
  commentSorting: {},
  debug: {},
  feedback: {},
  idfa: {},
  locationPermission: {
    permissionTitle: '允許 Zelo 取用你的位置',
    permissionDescription: '若允許取用你的位置，將可以隨時保持更新的資訊。 例如天氣，附近服務資訊等。',
  },
  memberZoneTab: {
    recommend: '推薦',
    reward: '獎賞專區',
    point: '賺分專區',
    event: '活動',
  },
  memberCenterSections: {},
  my: {},
  newMember: {
    company: 'Zelo Limited',
  },
  newLogin: {
    accountAlreadyExists: '此號碼已綁定其他Zelo會員帳戶，請使用其他號碼',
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
  photoStoryCaption: {},
  promptMessage: {},
  referral: {
    alreadyReferred: {
      errorMsg: '你的帳號曾經被推薦',
    },
    notLoggedIn: {
      errorMsg: '你還沒登入',
    },
    phoneBlacklisted: {
      errorMsg: '你的手機號碼未能使用',
    },
    phoneNotBinded: {
      errorMsg: '你的手機號碼未綁定',
    },
    phoneNotBindedForInvite: {
      errorMsg: '你的手機號碼未綁定',
    },
    redemptionPeriodExceeded: {
      errorMsg: '你的推薦碼已經過期',
    },
    referralCodeInvalid: {
      errorMsg: '你的推薦碼已無效',
    },
    referralFail: {
      errorMsg: '你的推薦無效',
    },
  },
  review: {
    askForFeedback: '我們需要你的意見',
    askForFeedbackNegative: '稍後再說',
    askForFeedbackPositive: '我有意見',
    askForRating: '感謝您的支持！',
    askForRatingPositive: '評分',
    askForReview: '滿意 「Zelo」嗎？',
    askForReviewNegative: '不滿意',
    askForReviewPositive: '滿意',
    thankYou: '感謝您的回應！',
  },
  remainingTime: {
    ended: '已完結',
    dayFormat: '尚餘 %{days}日 %{hours}小時',
    hourFormat: '尚餘 %{hours}小時 %{minutes}分',
  },
  shareDialog: {},
  shortCut: {
    giveUpEdit: '是否放棄編輯捷徑？',
    editShortCutSuccess: '已成功編輯',
    removedShortCutAlertMessage:
      '請注意，以下 %{removedShortCutCount} 個頻道/服務已不存在，請先移除再繼續編輯。',
    clickToEnter: '點擊進入%{type}',
    clickToAdd: '點擊添加%{type}',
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
    eventDateFormat: 'yyyy-MM-dd HH:mm',
  },
  uniSearch: {},
  videoSetting: {},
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
    success: '已加入至自選頻道',
    removeSubscribeQuestion: '確定在自選內容中移除%{channelName}？',
  },
  editProfile: editProfileTexts,
  tts: {
    mandarin: '普',
    mandarinFull: '普通話',
    cantonese: '廣',
    cantoneseFull: '廣東話',
    notEnoughSpace: '你的裝置沒有足夠記憶體',
    vloumnZero: '你的裝置音量現設為零，請調整音量',
    reminder: '讀播文章功能已上線，立即試聽。',
  },
  darkModeSetting: {},
  channelDetail: {
    webviewDefaultLabel: '前往「%{name}」發掘更多內容',
    webviewDefaultBtn: '前往「%{name}」',
  },
  browsingHistory: {
    reminder: '點擊可查看瀏覽記錄',
    today: '今天',
    yesterday: '昨天',
    remove: '已從瀏覽記錄中移除',
  },
  commentKit: commentKitTexts,
};
