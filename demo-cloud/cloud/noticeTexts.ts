import type { Language } from '../route';

type Texts = Record<Language, string>;

export interface Announcement {
  id: string;
  /** MAINTENANCE, UPGRADE or anything else. */
  type: string;
  startTime: string;
  endTime: string;
  title: Texts;
  content: Texts;
  richContent?: Texts;
  buttonName: Texts;
  subButtonName?: Texts;
  subButtonLink?: string;
}

const understood = { en: 'Got it', zh: '知道了' };

/** Each one is shown while the simulated time is between its start and its end. */
export const announcements: Announcement[] = [
  {
    id: '501',
    type: 'MAINTENANCE',
    startTime: '2026-03-01T00:00Z',
    endTime: '2026-03-08T00:00Z',
    title: { en: 'Maintenance on 8 March', zh: '3月8日系统维护通知' },
    content: {
      en: 'We are moving to faster servers on Sunday, 8 March, from 02:00 to 04:00 (UTC). Your system keeps running as usual. Live values and charts pause during that time and are filled in afterwards.',
      zh: '我们将于3月8日（星期日）10:00至12:00（北京时间）升级服务器。您的设备照常运行，实时数据和图表将暂停更新，维护结束后自动补齐。',
    },
    buttonName: understood,
  },
  {
    id: '502',
    type: 'UPGRADE',
    startTime: '2026-06-01T00:00Z',
    endTime: '2026-06-15T00:00Z',
    title: { en: 'Plan your battery by the hour', zh: '按小时规划您的电池' },
    content: {
      en: 'Set when your battery charges and discharges, for each day of the week.',
      zh: '现在可以为每周的每一天设置电池的充电和放电时段。',
    },
    richContent: {
      en: '<h3>Charge when power is cheap</h3><p>Your micro storage now follows a plan of its own for each day of the week.</p><ul><li>Up to ten periods a day</li><li>Copy one day to others</li><li>A reserve for power cuts stays untouched</li></ul><p>You find it under <b>Device &gt; Energy Mode &gt; Charge/Discharge Schedule</b>.</p>',
      zh: '<h3>在电价低时充电</h3><p>微储设备现在可以按照每周每天的计划运行。</p><ul><li>每天最多十个时段</li><li>可将一天的计划复制到其他日期</li><li>停电备用电量不受影响</li></ul><p>请前往<b>设备 &gt; 用能模式 &gt; 充放电计划</b>进行设置。</p>',
    },
    buttonName: understood,
    subButtonName: { en: 'User manual', zh: '使用手册' },
    subButtonLink: '/docs/manual',
  },
];

/** The newest version of the app. Older ones are told about it. */
export const newestApp = {
  id: '610',
  version: '2.1.0',
  innerVersion: '210',
  upgradeType: 'NORMAL_UPGRADE',
  appNoticeContentList: [
    { language: 'en', content: 'Day plans for batteries, larger texts, and quicker charts.' },
    { language: 'zh', content: '新增电池日计划，支持更大字号，图表加载更快。' },
  ],
};
