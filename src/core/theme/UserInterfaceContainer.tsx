import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { Appearance } from 'react-native';
import { setUserInterfaceStyle as holdStyle } from '../settings';
import { StorageUtil } from '../storage';
import { APP_COLOR_SCHEME, DarkThemeConfig, type UserInterfaceStyle, UserInterfaceStyleType } from './styles';

const UserInterfaceContext = createContext({
  userInterfaceStyle: UserInterfaceStyleType.LIGHT as UserInterfaceStyle,
  setUserInterfaceStyle: (_style: UserInterfaceStyle) => {},
});

const styleOf = (key: unknown): UserInterfaceStyle =>
  key === UserInterfaceStyleType.DARK.key ? UserInterfaceStyleType.DARK : UserInterfaceStyleType.LIGHT;

/** Ignores storage failures: the running app has changed its style anyway. */
const store = (style: UserInterfaceStyle) => StorageUtil.saveDataAsync(APP_COLOR_SCHEME, style.key);

async function loadStoredStyle(): Promise<UserInterfaceStyle> {
  const key = await StorageUtil.loadDataAsync(APP_COLOR_SCHEME).catch(() => null);
  const style = styleOf(key);
  if (key !== style.key) await store(style);
  return style;
}

export function UserInterfaceContainer({ children }: { children: ReactNode }) {
  const [userInterfaceStyle, setUserInterfaceStyle] = useState<UserInterfaceStyle>(
    UserInterfaceStyleType.LIGHT,
  );

  useEffect(() => {
    if (!DarkThemeConfig.isDarkThemeEnable) return;
    if (DarkThemeConfig.isAutoDark) setUserInterfaceStyle(styleOf(Appearance.getColorScheme()));
    else loadStoredStyle().then(setUserInterfaceStyle);
  }, []);

  // Code outside views reads the style from the settings.
  holdStyle(userInterfaceStyle);
  const context = useMemo(() => ({ userInterfaceStyle, setUserInterfaceStyle }), [userInterfaceStyle]);
  return <UserInterfaceContext.Provider value={context}>{children}</UserInterfaceContext.Provider>;
}

/** Returns the colours of the current style. Re-renders the view when the style changes. */
export function useUserInterfaceStyle() {
  const { userInterfaceStyle, setUserInterfaceStyle } = useContext(UserInterfaceContext);
  return {
    appColor: userInterfaceStyle.appColor,
    userInterfaceStyle,
    saveAppColorScheme: (style: UserInterfaceStyle) => {
      setUserInterfaceStyle(style);
      void store(style);
    },
  };
}
