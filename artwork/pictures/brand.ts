/*
 * Composes the logo, the app sign and the start and login backgrounds from shared shapes. Each
 * entry holds a size and a function that returns SVG for a given set of colours, so nothing is
 * drawn until colours are known. Shapes are joined as strings, and later ones cover earlier ones.
 */
import type { Colours } from '../colours';
import type { Pictures } from '../picture';
import { mark, name } from '../shapes/brand';
import { type Word, widthOf, write } from '../shapes/lettering';
import { cloud, hill, house, sun, tree } from '../shapes/scenery';
import { area, centre, circle, rect, stand } from '../svg';

const scene = (c: Colours) =>
  sun(c, 262, 46, 23) +
  cloud(92, 58, 46, c.paper) +
  cloud(312, 92, 34, c.paper) +
  hill(c, 0, 184, 342, 44) +
  tree(c, 72, 168, 44) +
  tree(c, 90, 160, 30) +
  stand(house(c), 176, 160, 1.18) +
  tree(c, 272, 170, 36);

/**
 * The start screen for one claim; the rest is the same for each. The claim is centred by hand: 195
 * is the middle of 390, so one 100 wide would start at 145. Both calls need the same size, 17.
 */
const splash = (claim: Word) => ({
  size: [390, 844] as const,
  draw: (c: Colours) =>
    rect(0, 0, 390, 844, c.mist) +
    centre(mark(c.blue, c.yellow), 195, 262, 1.4) +
    centre(name(c.ink), 195, 346) +
    write(claim, 195 - widthOf(claim, 17) / 2, 392, 17, c.grey) +
    circle(312, 520, 30, c.yellow) +
    area('M0 690C90 630 170 628 240 664S350 690 390 668V844H0Z', c.hill) +
    stand(house(c), 176, 668, 1.5) +
    tree(c, 52, 690, 60) +
    tree(c, 318, 700, 70),
});

export const brand: Pictures = {
  launchLogoImg: {
    size: [200, 129],
    draw: (c) => centre(mark(c.blue, c.yellow), 100, 42, 1.2) + centre(name(c.ink), 100, 108, 1.05),
  },
  ic_about_logo: {
    size: [96, 96],
    draw: (c) => rect(0, 0, 96, 96, c.blue, 22) + centre(mark(c.white, c.yellow), 48, 48, 0.95),
  },
  app_text_logo: { size: [152, 24], draw: (c) => centre(name(c.ink), 76, 12) },
  loginBgImg: { size: [342, 190], draw: scene },
  launchBgImg: splash('homeEnergy'),
  launchBgZhImg: splash('homeEnergyZh'),
};
