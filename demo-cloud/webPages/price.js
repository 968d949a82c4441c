import { ask, isChinese, make, show, tell } from './common.js';

const back = make('button', {
  type: 'button',
  textContent: '‹',
  ariaLabel: 'Close',
  onclick: () => tell('close'),
});
const title = make('b', {});
const name = make('h2', {});
const label = make('span', {});
const price = make('input', { inputMode: 'decimal', disabled: true });
const note = make('p', {});
const save = make('button', { type: 'button', disabled: true });
const help = make('button', { type: 'button', className: 'plain', onclick: () => tell('contactUs') });

function write(isZh) {
  const text = (en, zh) => (isZh ? zh : en);
  title.textContent = text('Electricity price', '电价与自动化');
  label.textContent = text('Revenue per kWh', '每度电收益');
  note.textContent = text('The app calculates your income with this value.', '应用按此数值计算收益。');
  save.textContent = text('Save', '保存');
  help.textContent = text('Contact us', '联系我们');
  return text;
}

price.oninput = () => {
  save.disabled = !/^\d+([.,]\d+)?$/.test(price.value);
};

/** Called by the app with the token, the house, the language and the user, joined by ", ". */
window.sendDynamicElectricityToWeb = async (data) => {
  const [token, houseId, language] = data.split(', ');
  const text = write(language === 'zh');
  const house = await ask('GET', `/maintain-s/station/${houseId}/detail?language=${language}`, token).catch(
    () => undefined,
  );
  if (!house) {
    note.textContent = text('This value cannot be read at the moment.', '暂时无法读取该数值。');
    return;
  }
  name.textContent = house.station.name;
  price.value = house.finance?.mergeElectricPrice ?? '';
  price.disabled = false;
  label.textContent += ` (${house.finance?.currency ?? '--'})`;
  save.onclick = async () => {
    save.disabled = true;
    const finance = { ...house.finance, mergeElectricPrice: price.value.replace(',', '.') };
    note.textContent = await ask('POST', `/maintain-s/station/${houseId}`, token, { ...house, finance }).then(
      () => text('Saved.', '已保存。'),
      () => {
        save.disabled = false;
        return text('Not saved. Please try again.', '保存失败，请重试。');
      },
    );
  };
};

write(isChinese);
show(
  make('header', {}, back, title),
  make('section', {}, name, make('label', {}, label, price), note, save),
  help,
);
