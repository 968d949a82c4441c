import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useParams } from '../../../core/navigation/params';
import { type FontStandard, getGlobalFontType } from '../../../core/settings';
import type { FontSizePost } from './useDisplaySettingPage';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    FontSizeSettingsPage: { fontSizeType?: FontStandard };
  }
}

export function useFontSizeSettingsPage() {
  const navigation = useNavigation();
  const params = useParams('FontSizeSettingsPage');
  const [fontSizeType, setFontSizeType] = useState(params.fontSizeType ?? getGlobalFontType());

  /** The screen below has each choice at once, so that every way back leads to it. */
  const choose = (row: FontStandard) => {
    setFontSizeType(row);
    const post: FontSizePost = { type: 'FontSizeType', fontSizeType: row };
    const source = navigation.getState()?.routes.at(-2)?.key;
    if (source) navigation.dispatch({ ...CommonActions.setParams({ post }), source });
  };

  return { fontSizeType, choose };
}
