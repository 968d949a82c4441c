import type { Screens } from '@/core/navigation/params';

export const panelLayoutScreens = {
  SystemLayoutPage: async () => (await import('./viewer/SystemLayoutPage')).SystemLayoutPage,
  SystemLayoutEditPage: async () => (await import('./editor/SystemLayoutEditPage')).SystemLayoutEditPage,
  SystemLayoutEditModulePage: async () =>
    (await import('./editor/module/SystemLayoutEditModulePage')).SystemLayoutEditModulePage,
  SystemLayoutBindDevicePage: async () =>
    (await import('./editor/binding/SystemLayoutBindDevicePage')).SystemLayoutBindDevicePage,
  SystemLayoutCreatePage: async () =>
    (await import('./editor/automatic/SystemLayoutCreatePage')).SystemLayoutCreatePage,
  SystemLayoutTemplateGuidePage: async () =>
    (await import('./drawings/SystemLayoutTemplateGuidePage')).SystemLayoutTemplateGuidePage,
  OpLayoutDrawingsUplaodPage: async () =>
    (await import('./drawings/OpLayoutDrawingsUplaodPage')).OpLayoutDrawingsUplaodPage,
  OpTakePicturePage: async () => (await import('./drawings/OpTakePicturePage')).OpTakePicturePage,
  SystemLayoutPreviewByPic: async () =>
    (await import('./drawings/SystemLayoutPreviewByPic')).SystemLayoutPreviewByPic,
  OpChangePage: async () => (await import('./optimizers/OpChangePage')).OpChangePage,
} satisfies Screens;
