import { pictures } from './pictures';

const pages = [
  { style: 'light', folder: 'assets', colour: '#F8F8FC' },
  { style: 'dark', folder: 'assets_dark', colour: '#131313' },
];

/** A page with all pictures side by side at their real size, for checking changes by eye. */
export const contactSheet = (resources: string) =>
  pages
    .map(({ folder, colour }) => {
      const figures = Object.entries(pictures).map(([name, { size, seconds, only }]) => {
        const home = only ? pages.find((page) => page.style === only)!.folder : folder;
        const source = `${resources}${home}/${name}.${seconds ? 'gif' : 'png'}`;
        return `<img src="${source}" title="${name}" width="${size[0]}" height="${size[1]}">`;
      });
      return `<section style="background:${colour};padding:16px">${figures.join('\n')}</section>`;
    })
    .join('\n');
