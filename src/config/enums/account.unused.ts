export const AccountType = {
  PERSONAL_USER: { type: 1, key: 'C', title: '', icon: '' },
  BUSINESS_MEMBER: { type: 2, key: 'B', title: '', icon: '' },
} as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];
