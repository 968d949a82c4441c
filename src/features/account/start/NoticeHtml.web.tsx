import { type NoticeHtmlProps, toNoticePage } from './noticePage';

export const NoticeHtml = ({ html, title, height }: NoticeHtmlProps) => (
  <iframe
    title={title}
    srcDoc={toNoticePage(html)}
    sandbox="allow-popups allow-popups-to-escape-sandbox"
    style={{ border: 0, width: '100%', height }}
  />
);
