/**
 * Holds the wording of the member profile form, which groupTexts mounts under editProfile, so the
 * gender title is read as "editProfile.gender.title". Keys inside a mapping stand for stored
 * values and are parts of the lookup path, so renaming one breaks the lookup without a type error,
 * because t takes a plain string. A boolean works there too: true inserted into
 * "editProfile.childUnder18.mapping.…" finds 是. displayDateFormat is a date pattern and not
 * wording, so its letters must stay as they are; the sample 1990/05 in policy follows it and has
 * to change with it.
 */
export const editProfileTexts = {
  notFill: '未填寫',
  notProvide: '暫不提供',
  nickName: {
    title: '暱稱',
    error: {
      codeMemNickNameInvalid: '請輸入正確暱稱',
    },
  },
  mobileNumber: {
    title: '手機號碼',
  },
  gender: {
    title: '性別',
    mapping: {
      male: '男',
      female: '女',
      undisclosed: '不願透露',
    },
    error: {
      codeMemGenderInvalid: '請輸入正確性別',
      codeUpdateAccountInvalidGender: '更新性別無效',
    },
  },
  dob: {
    title: '生日（年/月）',
    displayDateFormat: 'yyyy/MM',
    policy: '例子：1990/05',
    error: {
      validationNotSuccess: '請輸入正確生日',
      codeUpdateAccountInvalidDate: '必須年滿12歲',
      codeMemDateOfBirthInvalid: '請輸入正確生日',
    },
  },
  email: {
    disclaimer: '更改電郵地址後，需重新完成驗證。',
  },
  edm: {
    title: '接收會員優惠及活動資訊',
    disclaimer: '本人同意Zelo Limited使用本人的個人資料，向本人發送會員優惠、活動及推廣資訊。',
    error: {
      codeMemPromotionInvalid: '請輸入正確接收會員資訊欄',
    },
  },
  maritalStatus: {
    title: '婚姻狀況',
    mapping: {
      single: '單身',
      married: '已婚',
      others: '其他',
    },
    error: {
      codeMemMaritalStatusInvalid: '請輸入正確婚姻狀況',
      codeUpdateAccountInvalidMaritalStatus: '更新婚姻狀況無效',
    },
  },
  educationLevel: {
    title: '教育程度',
    mapping: {
      college_or_below: '中學或以下',
      diploma: '文憑/證書課程/副學位',
      bachelor_or_above: '學士學位課程或以上',
    },
    error: {
      codeMemEducationLevelInvalid: '請輸入正確教育程度',
      codeUpdateAccountInvalidEducationLevel: '更新教育程度無效',
    },
  },
  childUnder18: {
    title: '擁有18歲或以下的子女',
    mapping: {
      true: '是',
      false: '否',
    },
    error: {
      codeMemChildUnder18Invalid: '請輸入正確擁有18歲或以下的子女欄',
    },
  },
  residence: {
    title: '居住地區',
    mapping: {
      hong_kong: '香港',
      macau: '澳門',
      china: '中國大陸',
      oversea: '其他地區',
    },
    error: {
      codeMemResidenceInvalid: '請輸入正確居住地區',
      codeUpdateAccountInvalidResidence: '更新居住地區無效',
    },
  },
  district: {
    title: '香港地區',
    hong_kong: '香港',
    kowloon: '九龍',
    new_territories_and_others: '新界及離島',
    mapping: {
      central_and_western: '中西區',
      eastern: '東區',
      southern: '南區',
      wan_chai: '灣仔區',
      kowloon_city: '九龍城區',
      kwun_tong: '觀塘區',
      sham_shui_po: '深水埗區',
      wong_tai_sin: '黃大仙區',
      yau_tsim_mong: '油尖旺區',
      kwai_tsing: '葵青區',
      northern: '北區',
      sai_kung: '西貢區',
      sha_tin: '沙田區',
      tai_po: '大埔區',
      tsuen_wan: '荃灣區',
      tuen_mun: '屯門區',
      yuen_long: '元朗區',
      islands: '其他',
    },
    error: {
      codeMemDistrictInvalid: '請輸入正確香港地區',
      codeUpdateAccountInvalidDistrict: '更新香港地區無效',
    },
  },
  driverLicense: {
    title: '擁有駕駛執照',
    mapping: {
      true: '有',
      false: '無',
    },
    error: {
      codeMemDriverLicenseInvalid: '請輸入正確擁有駕駛執照欄',
    },
  },
  incomeLevel: {
    title: '入息水平',
    mapping: {
      '10000_or_below': '$10,000或以下',
      '10001_to_30000': '$10,001 - $30,000',
      '30001_to_50000': '$30,001 - $50,000',
      '50001_or_above': '$50,001或以上',
    },
    error: {
      codeMemIncomeLevelInvalid: '請輸入正確入息水平',
      codeUpdateAccountInvalidIncomeLevel: '更新入息水平無效',
    },
  },
  error: {
    codeInvalidParam: '認證失敗',
    codeAccountNotFound: '此帳戶不存在',
    codeAccountIsBanned: '此帳戶已被禁止',
    codeUpdateAccountSaveFailed: '系統繁忙中，請重新再試',
  },
};
