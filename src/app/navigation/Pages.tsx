import type { RouteName } from '../../config/routes';
import { LoginPage } from '../../features/account/sign-in/LoginPage';
import { AreaGuidePage } from '../../features/account/start/AreaGuidePage';
import { LaunchPage } from '../../features/account/start/LaunchPage';
import { late, type Screen } from '../lazy/lazyScreen';
import { TabbarNavigator } from './TabbarNavigator';

/**
 * The screen of each route. The first ones are imported plainly, all others load when they are first
 * opened; a route that is missing here has no screen yet, and whatever leads there is not drawn.
 */
export const Pages: Partial<Record<RouteName, Screen>> = {
  Root: LaunchPage,
  AreaGuidePage,
  LoginPage,
  TabbarNavigator,
  DataCenterListPage: late(
    async () => (await import('../../features/account/sign-in/DataCenterListPage')).DataCenterListPage,
  ),
  ForgotPasswordPage: late(
    async () => (await import('../../features/account/password/ForgotPasswordPage')).ForgotPasswordPage,
  ),
  ResetPasswordPage: late(
    async () => (await import('../../features/account/password/ResetPasswordPage')).ResetPasswordPage,
  ),
  ResetPasswordResultPage: late(
    async () =>
      (await import('../../features/account/password/ResetPasswordResultPage')).ResetPasswordResultPage,
  ),
  RegisterAccountPage: late(
    async () => (await import('../../features/account/sign-up/RegisterAccountPage')).RegisterAccountPage,
  ),
  RegisterCodePage: late(
    async () => (await import('../../features/account/sign-up/RegisterCodePage')).RegisterCodePage,
  ),
  RegisterPasswordPage: late(
    async () => (await import('../../features/account/sign-up/RegisterPasswordPage')).RegisterPasswordPage,
  ),
  CountryListPage: late(
    async () => (await import('../../features/account/contact/CountryListPage')).CountryListPage,
  ),
  PhoneAreaCodePage: late(
    async () => (await import('../../features/account/contact/PhoneAreaCodePage')).PhoneAreaCodePage,
  ),
  ProtocolPage: late(async () => (await import('../../features/account/start/ProtocolPage')).ProtocolPage),
  WebviewPage: late(async () => (await import('../../ui/web/WebviewPage')).WebviewPage),
  GalleryPage: late(async () => (await import('../../ui/pictures/GalleryPage')).GalleryPage),
  ChangePasswordPage: late(
    async () => (await import('../../features/account/password/ChangePasswordPage')).ChangePasswordPage,
  ),
  ChangeNamePage: late(
    async () => (await import('../../features/account/profile/ChangeNamePage')).ChangeNamePage,
  ),
  ChangeEmailPage: late(
    async () => (await import('../../features/account/profile/ChangeEmailPage')).ChangeEmailPage,
  ),
  ChangePhonePage: late(
    async () => (await import('../../features/account/profile/ChangePhonePage')).ChangePhonePage,
  ),
  ExportUserInfoPage: late(
    async () => (await import('../../features/account/profile/ExportUserInfoPage')).ExportUserInfoPage,
  ),
  AccountInformationPage: late(
    async () =>
      (await import('../../features/account/profile/AccountInformationPage')).AccountInformationPage,
  ),
  LogoutTipPage: late(
    async () => (await import('../../features/account/cancellation/LogoutTipPage')).LogoutTipPage,
  ),
  LogoutPage: late(async () => (await import('../../features/account/cancellation/LogoutPage')).LogoutPage),
  FamilyAccountPage: late(
    async () => (await import('../../features/account/profile/FamilyAccountPage')).FamilyAccountPage,
  ),
  HorizontalChartPage: late(
    async () => (await import('../../features/report/chart/HorizontalChartPage')).HorizontalChartPage,
  ),
  SuccessPage: late(async () => (await import('../../features/account/profile/SuccessPage')).SuccessPage),
  AboutPage: late(async () => (await import('../../features/menu/help/AboutPage')).AboutPage),
  InsurancePage: late(async () => (await import('../../features/menu/help/InsurancePage')).InsurancePage),
  DisplaySettingPage: late(
    async () => (await import('../../features/menu/settings/DisplaySettingPage')).DisplaySettingPage,
  ),
  FontSizeSettingsPage: late(
    async () => (await import('../../features/menu/settings/FontSizeSettingsPage')).FontSizeSettingsPage,
  ),
  LanugageAreaPage: late(
    async () => (await import('../../features/menu/settings/LanugageAreaPage')).LanugageAreaPage,
  ),
  SystemPermissionPage: late(
    async () => (await import('../../features/menu/settings/SystemPermissionPage')).SystemPermissionPage,
  ),
  ProblemFeedbackPage: late(
    async () => (await import('../../features/menu/help/ProblemFeedbackPage')).ProblemFeedbackPage,
  ),
  ApiSelectPage: late(
    async () => (await import('../../features/developer/ApiEnvironmentPage')).ApiEnvironmentPage,
  ),
  DeveloperPage: late(async () => (await import('../../features/developer/DeveloperPage')).DeveloperPage),
  ApiLogListPage: late(async () => (await import('../../features/developer/ApiLogListPage')).ApiLogListPage),
  ApiLogDetailPage: late(
    async () => (await import('../../features/developer/ApiLogDetailPage')).ApiLogDetailPage,
  ),
  LanguagePage: late(async () => (await import('../../features/menu/settings/LanguagePage')).LanguagePage),
  NotificationAlarmPage: late(
    async () => (await import('../../features/menu/settings/NotificationAlarmPage')).NotificationAlarmPage,
  ),
  BatterySetupPage: late(
    async () => (await import('../../features/menu/settings/BatterySetupPage')).BatterySetupPage,
  ),
  TestPage: late(async () => (await import('../../features/developer/TestPage')).TestPage),
};
