/** Patterns for the input of forms. */
export const RegexRules = {
  chineseMobileRegx: /^1[0-9]{10}$/,
  foreignMobileRegx: /^[0-9]{6,}$/,
  mobileRegx: /^[0-9]*$/,
  emailRegx: /^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w*$/,
  password: /^[^\u4E00-\u9FA5\cx\0\f\n\t\v\r]{6,50}$/,
  userName: /^[\u4E00-\u9FA5A-Za-z0-9_-]+$/,
  digit_letter_combine: /^(?![0-9]+$)(?![a-zA-Z]+$)[0-9A-Za-z]+$/,
  nmi: /^[A-Z0-9a-z]{10,11}$/,
  allEmptyOrEnter: /^\s*$/,
  allLetter: /^[a-zA-Z]+$/,
  allInteger: /^[0-9]*$/,
  allNumber: /^[0-9.,]*$/,
  emoji: /[\u{1F000}-\u{1FAFF}\u{2600}-\u{27BF}\u{2B00}-\u{2BFF}\u{23E9}-\u{23FA}]|\u{FE0F}|\u{20E3}/u,
  devicePassword: /^[A-Z0-9a-z]{8}$/,
};
