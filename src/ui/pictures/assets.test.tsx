import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { UserInterfaceContainer, UserInterfaceStyleType, useUserInterfaceStyle } from '@/core/theme';
import { type AssetKey, loadMoreAssets, useAssets } from './assets';

let setStyle: ReturnType<typeof useUserInterfaceStyle>['saveAppColorScheme'];

function Shown({ name }: { name: AssetKey }) {
  const { testUri } = useAssets()[name] as unknown as { testUri: string };
  setStyle = useUserInterfaceStyle().saveAppColorScheme;
  return <Text testID={name}>{testUri.replace(/^.*resources\//, '')}</Text>;
}

beforeAll(loadMoreAssets);

test.each<[AssetKey, string, string]>([
  ['loginBgImg', 'assets/loginBgImg.png', 'assets_dark/loginBgImg.png'],
  ['digAngle', 'assets/digAngle.png', 'assets_dark/digAngle.png'],
  ['iconRefreshIng', 'assets/iconRefreshIng.gif', 'assets_dark/iconRefreshIng.gif'],
  ['no_alarm', 'assets_dark/no_alarm.png', 'assets_dark/no_alarm.png'],
  ['device_add_guide_outer', 'assets/device_add_guide_outer.png', 'assets/device_add_guide_outer.png'],
])('%s follows the style while the app runs', (name, light, dark) => {
  render(
    <UserInterfaceContainer>
      <Shown name={name} />
    </UserInterfaceContainer>,
  );
  expect(screen.getByTestId(name)).toHaveTextContent(light);
  act(() => setStyle(UserInterfaceStyleType.DARK));
  expect(screen.getByTestId(name)).toHaveTextContent(dark);
});
