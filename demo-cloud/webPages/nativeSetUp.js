// Replaces the set-up screen that the maker's component has for some devices.

const sn = new URLSearchParams(location.search).get('sn');
const main = document.querySelector('main');
const tell = (result) => parent.postMessage(result, '*');

const title = Object.assign(document.createElement('h1'), { textContent: `Set-up of ${sn}` });
const text = Object.assign(document.createElement('p'), { textContent: 'Choose how it ends.' });
const finish = Object.assign(document.createElement('button'), { textContent: 'Bring it online' });
const fail = Object.assign(document.createElement('button'), { textContent: 'Let it fail' });
const leave = Object.assign(document.createElement('button'), { textContent: 'Leave' });
finish.onclick = async () => {
  for (const button of [finish, fail, leave]) button.disabled = true;
  text.textContent = 'The device joins the Wi-Fi ...';
  await fetch(`/_demo/phone/online/${sn}`, { method: 'POST' });
  tell('1000');
};
fail.onclick = () => tell('-1003');
leave.onclick = () => tell('close');
main.append(title, text, finish, ' ', fail, ' ', leave);
