import { createNativeStackNavigator } from '@react-navigation/native-stack';

/** The platforms' own stack of screens; a browser has `Stack.web.tsx`. */
export const Stack = createNativeStackNavigator();
