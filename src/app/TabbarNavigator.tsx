import { useEffect } from 'react';
import { EffectActions } from '../config/EffectActions';
import { useAccount } from '../features/account/useAccount';
import { StartDialogs } from '../features/account/views/StartDialogs';
import { useRequest } from '../store/hooks';
import { Tab } from './TabNavigator';
import { tabs } from './tabs';

/** Where a signed-in user lives. */
export function TabbarNavigator() {
  const request = useRequest();
  useAccount();
  useEffect(() => request(EffectActions.REQUEST_DIALOG_CONFIG, {}), [request]);

  return (
    <>
      <Tab.Navigator backBehavior="initialRoute">
        {tabs.map(({ name, Page }) => (
          <Tab.Screen key={name} name={name} component={Page} />
        ))}
      </Tab.Navigator>
      <StartDialogs />
    </>
  );
}
