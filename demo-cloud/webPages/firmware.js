import { ask, isChinese, make, query, show, t, tell } from './common.js';

const RUNNING = [0, 100, 300];
const FAILED = 500;
const deviceId = query.get('deviceId');
let token;

const title = make('h1', t('Firmware', '固件升级'));
const close = make('button', {
  type: 'button',
  className: 'plain',
  textContent: t('Done', '完成'),
  onclick: () => tell('close'),
});
const list = make('div', {});
const card = (head, text, ...rest) => make('section', {}, make('h2', head), make('p', text), ...rest);
const sorry = () =>
  list.replaceChildren(
    card(
      t('No answer', '暂无响应'),
      t(
        'The device cannot be reached at the moment. Please try again later.',
        '暂时无法连接设备，请稍后重试。',
      ),
    ),
  );

/** Follows the newest order until it has ended. */
async function follow() {
  const path = `/order-s/order/action/last?deviceId=${deviceId}&language=en&orderType=2`;
  const order = await ask('GET', path, token);
  const status = Number(order?.status ?? -1);
  if (!RUNNING.includes(status)) return showVersions(status === FAILED);
  const value = Number.parseInt(order.progressLogs?.[0]?.currentProgress, 10) || 0;
  list.replaceChildren(
    card(
      `${value} %`,
      t('Updating. The device restarts by itself at the end.', '正在升级，完成后设备会自动重启。'),
      make('progress', { max: 100, value }),
    ),
  );
  setTimeout(() => follow().catch(sorry), 2000);
}

async function update({ categoryId, id }) {
  const order = { deviceId, categoryId, id, checkMaxSeconds: 600, termType: query.get('termType') };
  await ask('POST', '/order-s/order/action/upgrade/ota/send', token, order);
  await follow();
}

function versionCard(version) {
  const { categoryName, currentVersion, version: newest } = version;
  if (Number(version.needUpgrade) !== 1)
    return card(
      categoryName,
      t(`Version ${currentVersion} is up to date.`, `当前版本 ${currentVersion} 已是最新。`),
    );
  const button = make('button', { type: 'button', textContent: t('Update now', '立即升级') });
  button.onclick = () => {
    button.disabled = true;
    update(version).catch(sorry);
  };
  return card(
    categoryName,
    t(`Installed: ${currentVersion}. New: ${newest}.`, `当前版本：${currentVersion}，新版本：${newest}`),
    button,
  );
}

const failure = () =>
  card(
    t('The last update failed', '上次升级失败'),
    t('The device runs on as before. You can try again.', '设备仍以原版本运行，可重新升级。'),
  );

async function showVersions(hasFailed) {
  const lan = isChinese ? 'zh' : 'en';
  const versions = await ask('POST', '/order-s/order/firmware/app/list/ota', token, { deviceId, lan });
  const none = card(t('Up to date', '已是最新'), t('There is nothing to update.', '没有可用的更新。'));
  list.replaceChildren(
    ...(hasFailed ? [failure()] : []),
    ...(versions.length ? versions.map(versionCard) : [none]),
  );
}

/** Called by the app. Like the real page, it needs a moment after its load. */
setTimeout(() => {
  window.setToken = (bare) => {
    token = `bearer ${bare}`;
    follow().catch(sorry);
  };
}, 50);

show(title, list, close);
