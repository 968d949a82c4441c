import { Linking } from 'react-native';

/** Opens the page in the phone's browser. The result stays unknown. */
export async function showPage(address: string): Promise<string> {
  await Linking.openURL(address);
  return 'close';
}
