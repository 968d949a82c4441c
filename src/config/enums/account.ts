export const LoginMethodType = {
  PHONE: { key: 'phone', identityType: 1, title: 'log_in_phone' },
  EMAIL: { key: 'email', identityType: 2, title: 'log_in_email' },
  USERNAME: { key: 'username', identityType: 3, title: 'log_in_username' },
} as const;
export type LoginMethodType = (typeof LoginMethodType)[keyof typeof LoginMethodType];
