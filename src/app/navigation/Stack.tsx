import { createNativeStackNavigator } from '@react-navigation/native-stack';

/** The native stack. Browsers use `Stack.web.tsx`. */
export const Stack = createNativeStackNavigator();
