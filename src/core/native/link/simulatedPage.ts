import { Linking } from 'react-native';

/** The phone's own browser shows it; people come back by themselves, and nothing tells how it ended. */
export async function showPage(address: string): Promise<string> {
  await Linking.openURL(address);
  return 'close';
}
