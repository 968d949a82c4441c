import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Suspense, useEffect } from 'react';
import { EffectActions } from '../config/EffectActions';
import { checkIsTablet } from '../core/appInfo';
import { StartDialogs } from '../features/account/views/StartDialogs';
import { useRequest } from '../store/hooks';
import { PageLoading } from '../ui/PageLoading';
import { TabBar } from './TabBar';
import { tabs } from './tabs';

const Tab = createBottomTabNavigator();

/** Where a signed-in user lives. A tab is made when it is first shown and then stays. */
export function TabbarNavigator() {
  const request = useRequest();
  useEffect(() => request(EffectActions.REQUEST_DIALOG_CONFIG, {}), [request]);

  return (
    <>
      <Tab.Navigator
        backBehavior="initialRoute"
        screenOptions={{ headerShown: false, tabBarPosition: checkIsTablet() ? 'left' : 'bottom' }}
        screenLayout={({ children }) => <Suspense fallback={<PageLoading />}>{children}</Suspense>}
        tabBar={(props) => <TabBar {...props} />}
      >
        {tabs.map(({ name, Page }) => (
          <Tab.Screen key={name} name={name} component={Page} />
        ))}
      </Tab.Navigator>
      <StartDialogs />
    </>
  );
}
