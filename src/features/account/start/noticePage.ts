import { setFontSize } from '@/core/metrics';

export interface NoticeHtmlProps {
  html: string;
  title?: string;
  height: number;
}

/** Wraps the service's HTML in a page that runs no scripts and loads only pictures. Links open outside the app. */
export const toNoticePage = (html: string): string => `<!DOCTYPE html>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src https: data:; style-src 'unsafe-inline'">
<meta name="viewport" content="width=device-width, initial-scale=1">
<base target="_blank">
<style>
  body { margin: 0; font: ${setFontSize(15)}px/1.5 system-ui, sans-serif; color: #60636b; overflow-wrap: anywhere }
  h1, h2, h3 { font-size: ${setFontSize(16)}px; margin: 0 0 8px; color: #1f252c } p, ul, ol { margin: 0 0 8px }
  ul, ol { padding-left: 20px } img { max-width: 100%; height: auto } a { color: #048fff }
</style>
${html}`;
