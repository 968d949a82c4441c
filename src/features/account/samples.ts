import type { Samples } from '@/core/navigation/params';
import type { accountScreens } from './screens';

export const samples: Samples<typeof accountScreens> = {
  RegisterCodePage: { isEmailInput: true, account: 'new@example.com' },
  RegisterPasswordPage: { isEmailInput: true, account: 'new@example.com' },
  ResetPasswordPage: { isEmailInput: true, account: 'new@example.com', verCode: '123456' },
  SuccessPage: { title: 'Done', content: 'All went well.', btnText: 'OK', optionType: 1 },
};
