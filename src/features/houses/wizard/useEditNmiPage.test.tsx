import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { type AlertContent, type Hud, hudRef } from '@/core/hud';
import { getActiveRouteName, getRootStateByRoot, navigationRef } from '@/core/navigation/navigation';
import { changeDraft } from './draft';
import { useEditNmiPage } from './useEditNmiPage';

const Stack = createNativeStackNavigator();
let page: ReturnType<typeof useEditNmiPage>;
function Step() {
  page = useEditNmiPage();
  return null;
}

test('goes on past a reminder that is ignored, but not past one that is closed', async () => {
  const asked: AlertContent[] = [];
  hudRef.current = { showAlert: (content) => void asked.push(content) } as Partial<Hud> as Hud;
  changeDraft({ capacity: '6.6' });
  render(
    <Provider store={configureStore({ reducer: () => ({}) })}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="EditNmiPage" component={Step} />
          <Stack.Screen name="PickPowerSupplyModePage">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const goOn = async (answer: (reminder: AlertContent) => void) => {
    await act(async () => {
      const gone = page.goOn();
      answer(asked.pop()!);
      await gone;
    });
    return getActiveRouteName(getRootStateByRoot());
  };
  expect(await goOn(({ onDismiss }) => onDismiss?.())).toBe('EditNmiPage');
  expect(await goOn(({ actionList }) => actionList?.[0]?.onPress?.())).toBe('PickPowerSupplyModePage');
});
