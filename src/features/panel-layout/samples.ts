import type { Samples } from '@/core/navigation/params';
import type { panelLayoutScreens } from './screens';

const plantId = '1002';

export const samples: Samples<typeof panelLayoutScreens> = {
  SystemLayoutTemplateGuidePage: { plantId },
  OpLayoutDrawingsUplaodPage: { plantId },
  SystemLayoutPreviewByPic: {
    plantId,
    layout: { id: 0, lastModifiedDate: null, deviceLayoutGroupInfoList: [] },
  },
  OpChangePage: { device: { deviceSn: '3410017919', gatewayId: 200301 } },
  SystemLayoutEditPage: { plantId: '1002' },
  SystemLayoutBindDevicePage: { plantId: '1002', deviceType: 'PV_MODULE' },
  SystemLayoutCreatePage: { plantId: '1001' },
};
