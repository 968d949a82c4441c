import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useParams } from '@/core/navigation/params';
import { toResultParams } from '@/core/navigation/results';
import { type FontStandard, getGlobalFontType } from '@/core/settings';

declare module '@/core/navigation/params' {
  interface RouteParams {
    FontSizeSettingsPage: { fontSizeType?: FontStandard };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    textSize: FontStandard;
  }
}

export function useFontSizeSettingsPage() {
  const navigation = useNavigation();
  const params = useParams('FontSizeSettingsPage');
  const [fontSizeType, setFontSizeType] = useState(params.fontSizeType ?? getGlobalFontType());

  /** Pass each choice to the screen below at once, so that it is applied however people go back. */
  const choose = (row: FontStandard) => {
    setFontSizeType(row);
    const source = navigation.getState()?.routes.at(-2)?.key;
    if (source) navigation.dispatch({ ...CommonActions.setParams(toResultParams('textSize', row)), source });
  };

  return { fontSizeType, choose };
}
