import type { RouteName } from '../config/routes';
import { AreaGuidePage } from '../features/account/pages/AreaGuidePage';
import { LaunchPage } from '../features/account/pages/LaunchPage';
import { LoginPage } from '../features/account/pages/LoginPage';
import { late, type Screen } from './late';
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
    async () => (await import('../features/account/pages/DataCenterListPage')).DataCenterListPage,
  ),
  ForgotPasswordPage: late(
    async () => (await import('../features/account/pages/ForgotPasswordPage')).ForgotPasswordPage,
  ),
  ResetPasswordPage: late(
    async () => (await import('../features/account/pages/ResetPasswordPage')).ResetPasswordPage,
  ),
  ResetPasswordResultPage: late(
    async () => (await import('../features/account/pages/ResetPasswordResultPage')).ResetPasswordResultPage,
  ),
  RegisterAccountPage: late(
    async () => (await import('../features/account/pages/RegisterAccountPage')).RegisterAccountPage,
  ),
  RegisterCodePage: late(
    async () => (await import('../features/account/pages/RegisterCodePage')).RegisterCodePage,
  ),
  RegisterPasswordPage: late(
    async () => (await import('../features/account/pages/RegisterPasswordPage')).RegisterPasswordPage,
  ),
  CountryListPage: late(
    async () => (await import('../features/account/pages/CountryListPage')).CountryListPage,
  ),
  PhoneAreaCodePage: late(
    async () => (await import('../features/account/pages/PhoneAreaCodePage')).PhoneAreaCodePage,
  ),
  ProtocolPage: late(async () => (await import('../features/account/pages/ProtocolPage')).ProtocolPage),
  WebviewPage: late(async () => (await import('../ui/web/WebviewPage')).WebviewPage),
  GalleryPage: late(async () => (await import('../ui/GalleryPage')).GalleryPage),
  ChangePasswordPage: late(
    async () => (await import('../features/account/pages/ChangePasswordPage')).ChangePasswordPage,
  ),
  ChangeNamePage: late(async () => (await import('../features/account/pages/ChangeNamePage')).ChangeNamePage),
  ChangeEmailPage: late(
    async () => (await import('../features/account/pages/ChangeEmailPage')).ChangeEmailPage,
  ),
  ChangePhonePage: late(
    async () => (await import('../features/account/pages/ChangePhonePage')).ChangePhonePage,
  ),
  ExportUserInfoPage: late(
    async () => (await import('../features/account/pages/ExportUserInfoPage')).ExportUserInfoPage,
  ),
  AccountInformationPage: late(
    async () => (await import('../features/account/pages/AccountInformationPage')).AccountInformationPage,
  ),
  LogoutTipPage: late(async () => (await import('../features/account/pages/LogoutTipPage')).LogoutTipPage),
  LogoutPage: late(async () => (await import('../features/account/pages/LogoutPage')).LogoutPage),
  FamilyAccountPage: late(
    async () => (await import('../features/account/pages/FamilyAccountPage')).FamilyAccountPage,
  ),
  HorizontalChartPage: late(
    async () => (await import('../features/report/pages/HorizontalChartPage')).HorizontalChartPage,
  ),
  SuccessPage: late(async () => (await import('../features/account/pages/SuccessPage')).SuccessPage),
  AboutPage: late(async () => (await import('../features/menu/pages/AboutPage')).AboutPage),
  InsurancePage: late(async () => (await import('../features/menu/pages/InsurancePage')).InsurancePage),
  DisplaySettingPage: late(
    async () => (await import('../features/menu/pages/DisplaySettingPage')).DisplaySettingPage,
  ),
  FontSizeSettingsPage: late(
    async () => (await import('../features/menu/pages/FontSizeSettingsPage')).FontSizeSettingsPage,
  ),
  LanugageAreaPage: late(
    async () => (await import('../features/menu/pages/LanugageAreaPage')).LanugageAreaPage,
  ),
  SystemPermissionPage: late(
    async () => (await import('../features/menu/pages/SystemPermissionPage')).SystemPermissionPage,
  ),
  ProblemFeedbackPage: late(
    async () => (await import('../features/menu/pages/ProblemFeedbackPage')).ProblemFeedbackPage,
  ),
  ApiSelectPage: late(
    async () => (await import('../features/menu/pages/ApiEnvironmentPage')).ApiEnvironmentPage,
  ),
  DeveloperPage: late(async () => (await import('../features/menu/pages/DeveloperPage')).DeveloperPage),
  ApiLogListPage: late(async () => (await import('../features/menu/pages/ApiLogListPage')).ApiLogListPage),
  ApiLogDetailPage: late(
    async () => (await import('../features/menu/pages/ApiLogDetailPage')).ApiLogDetailPage,
  ),
  LanguagePage: late(async () => (await import('../features/menu/pages/LanguagePage')).LanguagePage),
  NotificationAlarmPage: late(
    async () => (await import('../features/menu/pages/NotificationAlarmPage')).NotificationAlarmPage,
  ),
  BatterySetupPage: late(
    async () => (await import('../features/menu/pages/BatterySetupPage')).BatterySetupPage,
  ),
  TestPage: late(async () => (await import('./TestPage')).TestPage),
};
