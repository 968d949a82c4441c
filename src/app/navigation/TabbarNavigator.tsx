import { useEffect } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { HouseProtection } from '@/domain/account/HouseProtection';
import { useAccount } from '@/domain/account/session/useAccount';
import { OrderFollower } from '@/domain/device/orders/OrderFollower';
import { LinkFollower } from '@/domain/micro-storage/LinkFollower';
import { StartDialogs } from '@/features/account/start/StartDialogs';
import { ReplacementFollower } from '@/features/panel-layout/optimizers/ReplacementFollower';
import { useRequest } from '@/store/hooks';
import { Tab } from './TabNavigator';
import { loadLazyTabs, tabs } from './tabs';

/** Milliseconds that Home has the network to itself. */
const HOME_FIRST = 5000;

/** The four tabs of a signed-in user. */
export function TabbarNavigator() {
  const request = useRequest();
  useAccount();
  useEffect(() => request(EffectActions.REQUEST_DIALOG_CONFIG, {}), [request]);
  useEffect(() => {
    const timer = setTimeout(loadLazyTabs, HOME_FIRST);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <Tab.Navigator backBehavior="initialRoute">
        {tabs.map(({ name, Page }) => (
          <Tab.Screen key={name} name={name} component={Page} />
        ))}
      </Tab.Navigator>
      <StartDialogs />
      <HouseProtection />
      <OrderFollower />
      <LinkFollower />
      <ReplacementFollower />
    </>
  );
}
