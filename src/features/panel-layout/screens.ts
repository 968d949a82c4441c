import type { Screens } from '../../core/navigation/params';

export const panelLayoutScreens = {
  SystemLayoutPage: async () => (await import('./viewer/SystemLayoutPage')).SystemLayoutPage,
  SystemLayoutTemplateGuidePage: async () =>
    (await import('./drawings/SystemLayoutTemplateGuidePage')).SystemLayoutTemplateGuidePage,
  OpLayoutDrawingsUplaodPage: async () =>
    (await import('./drawings/OpLayoutDrawingsUplaodPage')).OpLayoutDrawingsUplaodPage,
  OpTakePicturePage: async () => (await import('./drawings/OpTakePicturePage')).OpTakePicturePage,
  SystemLayoutPreviewByPic: async () =>
    (await import('./drawings/SystemLayoutPreviewByPic')).SystemLayoutPreviewByPic,
  OpChangePage: async () => (await import('./optimizers/OpChangePage')).OpChangePage,
} satisfies Screens;
