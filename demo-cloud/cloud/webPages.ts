import { page } from '../pages';
import { route } from '../route';

const STYLE = `
body { padding: 16px }
section { background: #8881; border-radius: 12px; padding: 4px 16px 16px; margin: 12px 0 }
section + section { margin-top: 12px } p { white-space: pre-line } h2 { margin: 12px 0 4px }
button { font: inherit; font-weight: 600; min-height: 48px; width: 100%; margin-top: 12px; border: 0; border-radius: 24px; background: var(--accent); color: #fff }
button:disabled { opacity: .4 } button.plain { background: none; color: var(--accent) }
progress { appearance: none; display: block; width: 100%; height: 8px; border: 0; border-radius: 4px; overflow: hidden; background: var(--faint) }
progress::-webkit-progress-bar { background: none } progress::-webkit-progress-value { background: var(--accent) } progress::-moz-progress-bar { background: var(--accent) }
label { display: flex; align-items: center; gap: 12px; min-height: 48px; border-bottom: 1px solid var(--faint) } label > :last-child { margin-left: auto }
input:not([type=radio]) { font: inherit; width: 7em; text-align: right; padding: 8px; border: 1px solid var(--faint); border-radius: 8px; background: none; color: inherit }
header { display: flex; align-items: center; gap: 8px } header button { width: 44px; min-height: 44px; margin: 0; background: none; color: inherit; font-size: 28px }
`;

/**
 * The maker's web pages, which the app opens in web views. Test environments have some of them at other
 * addresses.
 */
const paths: Record<string, string[]> = {
  map: [
    '/map/quorvel-pro-3/v1.0.5/plant-create-iframe-app.html',
    '/map/quorvel-hems/v1.0.1/plant-create-iframe-app.html',
    '/app-home/map/quorvelpro3/v1.0.5/plant-create-iframe-app.html',
  ],
  price: ['/sub-price/mobile'],
  firmware: ['/sub-otaupgrade/'],
  recharge: ['/download/h5/recharge/', '/alipayH5/'],
  insurance: ['/download/h5/quorvel-insurance/'],
  deviceControl: ['/application/deviceControl'],
};

export const webPages = Object.entries(paths).flatMap(([name, all]) =>
  all.map((path) =>
    route('GET', path, { isOpen: true }, () =>
      page(
        'Quorvel Smart',
        `<style>${STYLE}</style><main></main><script type="module" src="/web/${name}.js"></script>`,
      ),
    ),
  ),
);
