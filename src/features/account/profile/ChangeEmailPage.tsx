import { i18nt } from '@/core/i18n';
import { ChangeContactView } from './ChangeContactView';
import { useChangeContact } from './useChangeContact';

export const ChangeEmailPage = () => (
  <ChangeContactView
    page={useChangeContact(true)}
    hint={i18nt('account_text40')}
    title={i18nt('account_text13')}
    placeholder={i18nt('register_account_2')}
    inputMode="email"
    autoComplete="email"
  />
);
