// Settings of the simulated phone. The app opens them in place of a real phone's settings.

const RESULTS = [
  [-1000, -1001, -1002, -1003, -1004, -1008, -1011, -1012, -1013, -1020],
  [-2001, -2002, -2003, -2004, -2005, -2006],
  [-3000, -4000, -5000],
].flat();

const element = (tag, properties, ...children) => {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...children);
  return made;
};
const section = (title, ...rows) => [element('h2', { textContent: title }), element('section', {}, ...rows)];

async function save(change) {
  const answer = await fetch('/_demo/phone', {
    method: change && 'POST',
    headers: change && { 'Content-Type': 'application/json' },
    body: change && JSON.stringify(change),
  });
  show(await answer.json());
}

const toggle = (title, name, phone) =>
  element(
    'label',
    {},
    title,
    element('input', {
      type: 'checkbox',
      checked: phone[name],
      onchange: ({ target }) => save({ [name]: target.checked }),
    }),
  );

const network = (name, phone) =>
  element(
    'label',
    {},
    name,
    element('input', {
      type: 'radio',
      name: 'network',
      checked: phone.joined === name,
      onchange: () => save({ network: name }),
    }),
  );

const nextResult = (phone) =>
  element(
    'label',
    {},
    'Next set-up ends',
    element(
      'select',
      { onchange: ({ target }) => save({ nextResult: Number(target.value) }) },
      element('option', { textContent: 'as the device likes', value: 0 }),
      element('option', { textContent: 'never', value: -1, selected: phone.nextResult === -1 }),
      ...RESULTS.map((code) =>
        element('option', {
          textContent: `with ${code}`,
          value: code,
          selected: phone.nextResult === code,
        }),
      ),
    ),
  );

function show(phone) {
  document.querySelector('main').replaceChildren(
    element(
      'header',
      {},
      element('h1', { textContent: 'Phone settings' }),
      element('button', {
        textContent: 'Back to the app',
        onclick: () => parent.postMessage('close', '*'),
      }),
    ),
    element('small', { textContent: 'A browser has no radios of its own: this phone is simulated.' }),
    ...section(
      'Wi-Fi',
      toggle('Wi-Fi', 'isWifiOn', phone),
      ...(phone.isWifiOn ? phone.networks.map((name) => network(name, phone)) : []),
    ),
    ...section(
      'Others',
      toggle('Bluetooth', 'isBluetoothOn', phone),
      toggle('Location', 'isLocationOn', phone),
    ),
    ...section('For trying out', nextResult(phone)),
  );
}

save();
