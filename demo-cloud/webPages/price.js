import { ask, make, show, tell } from './common.js';

const back = make('button', { type: 'button', textContent: '‹', onclick: () => tell('close') });
const title = make('b', {});
const name = make('h2', {});
const label = make('span', {});
const price = make('input', { inputMode: 'decimal', disabled: true });
const note = make('p', {});
const save = make('button', { type: 'button', disabled: true });
const help = make('button', { type: 'button', className: 'plain', onclick: () => tell('contactUs') });

price.oninput = () => {
  save.disabled = !/^\d+([.,]\d+)?$/.test(price.value);
};

/** Called by the app with the token, the house, the language and the user, joined by ", ". */
window.sendDynamicElectricityToWeb = async (data) => {
  const [token, houseId, language] = data.split(', ');
  const texts = await fetch(`/web/price/${language}`).then((answer) => answer.json());
  back.ariaLabel = texts.close;
  title.textContent = texts.title;
  label.textContent = texts.price;
  note.textContent = texts.note;
  save.textContent = texts.save;
  help.textContent = texts.help;
  const house = await ask('GET', `/maintain-s/station/${houseId}/detail?language=${language}`, token).catch(
    () => undefined,
  );
  if (!house) {
    note.textContent = texts.notRead;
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
      () => texts.saved,
      () => {
        save.disabled = false;
        return texts.notSaved;
      },
    );
  };
};

show(
  make('header', {}, back, title),
  make('section', {}, name, make('label', {}, label, price), note, save),
  help,
);
