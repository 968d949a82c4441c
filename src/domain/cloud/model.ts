export interface Announcement {
  id?: string | number;
  announcementId?: string | number;
  /** "MAINTENANCE", "UPGRADE" or another text. */
  type?: string;
  title?: string;
  content?: string;
  /** HTML from the service. */
  richContent?: string;
  buttonName?: string;
  subButtonName?: string;
  buttonLink?: string;
  subButtonLink?: string;
  startTime?: string | number;
  endTime?: string | number;
  language?: string;
}

export interface LatestAppVersion {
  id?: string | number;
  upgradeType?: string;
  appNoticeContentList?: { language: string; content: string }[];
  downloadLink?: string;
  innerVersion?: string | number;
  version?: string;
}
