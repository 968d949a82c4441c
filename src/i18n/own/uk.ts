import type { OwnTable } from './en';

export const ownUk: OwnTable = {
  own_house_unprotected:
    'Дім створено, але він ще не захищений: його можуть побачити компанії, які знають серійний номер якогось пристрою.',
  own_map_locate: 'Де я?',
  own_map_satellite: 'Вигляд із супутника',
  own_map_zoom_in: 'Збільшити',
  own_map_zoom_out: 'Зменшити',
  own_nmi_mistyped: 'У цьому NMI є помилка. Звірте його з рахунком за електроенергію.',
  own_no_answer_yet: 'Відповіді досі немає. Можна продовжувати: зміна ще може набути чинності.',
  own_not_updated: 'Не вдалося оновити',
};
