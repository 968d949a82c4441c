import type { Screens } from '@/core/navigation/params';

export const accountScreens = {
  DataCenterListPage: async () => (await import('./sign-in/DataCenterListPage')).DataCenterListPage,
  ForgotPasswordPage: async () => (await import('./password/ForgotPasswordPage')).ForgotPasswordPage,
  ResetPasswordPage: async () => (await import('./password/ResetPasswordPage')).ResetPasswordPage,
  RegisterAccountPage: async () => (await import('./sign-up/RegisterAccountPage')).RegisterAccountPage,
  RegisterCodePage: async () => (await import('./sign-up/RegisterCodePage')).RegisterCodePage,
  RegisterPasswordPage: async () => (await import('./sign-up/RegisterPasswordPage')).RegisterPasswordPage,
  CountryListPage: async () => (await import('./contact/CountryListPage')).CountryListPage,
  PhoneAreaCodePage: async () => (await import('./contact/PhoneAreaCodePage')).PhoneAreaCodePage,
  ProtocolPage: async () => (await import('./start/ProtocolPage')).ProtocolPage,
  ChangePasswordPage: async () => (await import('./password/ChangePasswordPage')).ChangePasswordPage,
  ChangeNamePage: async () => (await import('./profile/ChangeNamePage')).ChangeNamePage,
  ChangeEmailPage: async () => (await import('./profile/ChangeEmailPage')).ChangeEmailPage,
  ChangePhonePage: async () => (await import('./profile/ChangePhonePage')).ChangePhonePage,
  ExportUserInfoPage: async () => (await import('./profile/ExportUserInfoPage')).ExportUserInfoPage,
  LogoutTipPage: async () => (await import('./cancellation/LogoutTipPage')).LogoutTipPage,
  LogoutPage: async () => (await import('./cancellation/LogoutPage')).LogoutPage,
  FamilyAccountPage: async () => (await import('./profile/FamilyAccountPage')).FamilyAccountPage,
  SuccessPage: async () => (await import('./profile/SuccessPage')).SuccessPage,
  AccountInformationPage: async () =>
    (await import('./profile/AccountInformationPage')).AccountInformationPage,
  ResetPasswordResultPage: async () =>
    (await import('./password/ResetPasswordResultPage')).ResetPasswordResultPage,
} satisfies Screens;
