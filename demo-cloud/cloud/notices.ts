import { maybe, number, oneOf, record, text } from '../check';
import { now } from '../clock';
import { type Call, route } from '../route';
import { announcements, newestApp } from './noticeTexts';

const app = {
  channel: oneOf('IOS', 'Android'),
  platformCode: oneOf('QUORVEL_INTELLGENT'),
  version: text,
};

const release = {
  isOpen: true,
  body: record({ ...app, platform: oneOf('Kestrune'), innerVersion: maybe(text), type: oneOf(1) }),
};

const isOlder = (version: string, other: string) => version.localeCompare(other, 'en', { numeric: true }) < 0;

const page = (path: string, { base }: Pick<Call, 'base'>) => new URL(path, base).href;

export const notices = [
  route(
    'POST',
    '/announcement-s/announcement/content',
    {
      isOpen: true,
      body: record({ ...app, innerVersion: maybe(text), startTime: number, lan: maybe(text) }),
    },
    (call) => {
      const { language } = call;
      const due = announcements.find(
        ({ startTime, endTime }) => Date.parse(startTime) <= now() && now() < Date.parse(endTime),
      );
      return {
        ...due,
        announcementId: due?.id,
        title: due?.title[language],
        content: due?.content[language],
        richContent: due?.richContent?.[language],
        buttonName: due?.buttonName[language],
        subButtonName: due?.subButtonName?.[language],
        subButtonLink: due?.subButtonLink && page(due.subButtonLink, call),
        language: due && language,
      };
    },
  ),
  route('POST', '/announcement-s/app/upgrade/add-version', release, () => ({})),
  route('POST', '/announcement-s/app/upgrade/latest-version', release, (call) =>
    isOlder(call.body.version, newestApp.version)
      ? { ...newestApp, downloadLink: page('/qrdownload/index.html?target=c', call) }
      : {},
  ),
  route(
    'GET',
    '/announcement-s/document/getDocList',
    { isOpen: true, query: record({ ...app, version: maybe(text), scene: text }) },
    (call) =>
      call.query.scene
        .split(',')
        .map((scene) => ({ scene, link: page(`/docs/device-guide_${call.language}.html`, call) })),
  ),
];
