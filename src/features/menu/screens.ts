import type { Screens } from '@/core/navigation/params';

export const menuScreens = {
  AboutPage: async () => (await import('./help/AboutPage')).AboutPage,
  InsurancePage: async () => (await import('./help/InsurancePage')).InsurancePage,
  DisplaySettingPage: async () => (await import('./settings/DisplaySettingPage')).DisplaySettingPage,
  FontSizeSettingsPage: async () => (await import('./settings/FontSizeSettingsPage')).FontSizeSettingsPage,
  LanugageAreaPage: async () => (await import('./settings/LanugageAreaPage')).LanugageAreaPage,
  SystemPermissionPage: async () => (await import('./settings/SystemPermissionPage')).SystemPermissionPage,
  ProblemFeedbackPage: async () => (await import('./help/ProblemFeedbackPage')).ProblemFeedbackPage,
  LanguagePage: async () => (await import('./settings/LanguagePage')).LanguagePage,
  NotificationAlarmPage: async () => (await import('./settings/NotificationAlarmPage')).NotificationAlarmPage,
  BatterySetupPage: async () => (await import('./settings/BatterySetupPage')).BatterySetupPage,
} satisfies Screens;
