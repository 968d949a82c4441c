import { toId, toRecord, toRecords, toText } from '@/core/values/json';
import type { Announcement, LatestAppVersion } from './model';

export const transformAwscUsingState = (answer: unknown): { isUsingAwsc: boolean } => ({
  isUsingAwsc: Number(answer) === 1,
});

const ANNOUNCEMENT_TEXTS = [
  'id',
  'announcementId',
  'type',
  'title',
  'content',
  'richContent',
  'buttonName',
  'subButtonName',
  'buttonLink',
  'subButtonLink',
  'startTime',
  'endTime',
  'language',
] as const;
export function transformAnnouncement(answer: unknown): Announcement {
  const record = toRecord(answer);
  return Object.fromEntries(
    ANNOUNCEMENT_TEXTS.flatMap((name) => {
      const text = toText(record[name]);
      return text === null ? [] : [[name, text]];
    }),
  );
}

/** Returns null if there is no newer version. */
export function readLatestVersion(answer: unknown): LatestAppVersion | null {
  const record = toRecord(answer);
  const id = toId(record['id']);
  if (id === null) return null;
  const text = (name: string) => toText(record[name]) ?? undefined;
  return {
    id,
    upgradeType: text('upgradeType'),
    appNoticeContentList: toRecords(record['appNoticeContentList']).map(({ language, content }) => ({
      language: toText(language) ?? '',
      content: toText(content) ?? '',
    })),
    downloadLink: text('downloadLink'),
    innerVersion: text('innerVersion'),
    version: text('version'),
  };
}

export interface OnlineDocument {
  scene: string;
  link: string;
}
export const readDocuments = (answer: unknown): OnlineDocument[] =>
  toRecords(answer).flatMap((row) => {
    const link = toText(row['link']);
    return link ? [{ scene: toText(row['scene']) ?? '', link }] : [];
  });
