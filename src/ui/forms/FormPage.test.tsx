import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { type AlertContent, type Hud, hudRef } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { getRootStateByRoot, navigateByRoot, navigationRef } from '@/core/navigation/navigation';
import { FormPage } from './FormPage';
import { SectionTextInput } from './SectionTextInput';

const Stack = createNativeStackNavigator();
const showAlert = jest.fn<void, [AlertContent]>();
const answers: ((isSaved: boolean) => void)[] = [];

async function save() {
  const isSaved = await new Promise<boolean>((answer) => answers.push(answer));
  if (isSaved) navigationRef.goBack();
}

test('asks before a changed form is left, but not when it closes itself', async () => {
  hudRef.current = { showAlert } as unknown as Hud;
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Root">{() => null}</Stack.Screen>
        <Stack.Screen name="InputSnPage">{() => <FormPage unsaved onSubmit={save} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const isOpen = () => getRootStateByRoot()?.routes.length === 2;
  act(() => navigateByRoot('InputSnPage'));
  act(() => navigationRef.goBack());
  expect([showAlert.mock.calls.length, isOpen()]).toEqual([1, true]);

  const button = screen.getByRole('button', { name: i18nt('save') });
  fireEvent.press(button);
  expect(button).toBeDisabled();
  await act(async () => answers.shift()?.(false));
  expect(button).toBeEnabled();

  // Buttons ignore a second tap that follows at once.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
  fireEvent.press(button);
  await act(async () => answers.shift()?.(true));
  expect([showAlert.mock.calls.length, isOpen()]).toEqual([1, false]);
});

function HouseForm() {
  const [faults, setFaults] = useState<string[]>([]);
  return (
    <FormPage onSubmit={() => setFaults(['No name', 'No address'])}>
      {['Name', 'Address'].map((title, field) => (
        <SectionTextInput
          key={title}
          title={title}
          value=""
          errorText={faults[field]}
          onChangeText={() => setFaults(['', 'Still none'])}
        />
      ))}
    </FormPage>
  );
}

test('tells the first fault each time the form is submitted with it', async () => {
  const showToast = jest.fn();
  hudRef.current = { showToast } as unknown as Hud;
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Form" component={HouseForm} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const told = () => showToast.mock.calls.map(([text]) => text);
  const press = async () => {
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
    await act(async () => fireEvent.press(screen.getByRole('button', { name: i18nt('save') })));
  };
  await press();
  await press();
  expect(told()).toEqual(['No name', 'No name']);
  // Whoever types sees the field anyway, or hears of it.
  await act(async () => fireEvent.changeText(screen.getByLabelText('Name'), 'Home'));
  expect(told()).toHaveLength(2);
  await waitFor(() => expect(AccessibilityInfo.announceForAccessibility).toHaveBeenCalledWith('Still none'));
});
