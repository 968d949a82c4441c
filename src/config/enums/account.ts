export const LoginMethodType = {
  PHONE: { key: 'phone', identityType: 1, title: 'log_in_phone' },
  EMAIL: { key: 'email', identityType: 2, title: 'log_in_email' },
  USERNAME: { key: 'username', identityType: 3, title: 'log_in_username' },
} as const;
export type LoginMethodType = (typeof LoginMethodType)[keyof typeof LoginMethodType];

// ---- Called by nothing yet ----

export const AccountType = {
  PERSONAL_USER: { type: 1, key: 'C', title: '', icon: '' },
  BUSINESS_MEMBER: { type: 2, key: 'B', title: '', icon: '' },
} as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];
