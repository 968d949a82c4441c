import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

// What every app of this kind loads before it shows anything of its own: `npm run bench` compares ours with it.
const Stack = createNativeStackNavigator();
const store = configureStore({ reducer: (state = null) => state });
const Page = () => <Text>Nothing</Text>;

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
));
