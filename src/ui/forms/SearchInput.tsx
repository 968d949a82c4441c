import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { Icon } from '../icons/Icon';
import { SubTextInput, type SubTextInputProps } from './SubTextInput';

/** Search field for lists. */
export function SearchInput(props: Omit<SubTextInputProps, 'preset' | 'LeftComponent'>) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubTextInput
      preset="search"
      placeholder={i18nt('search')}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      {...props}
      LeftComponent={<Icon name="search" size={18} color={appColor.text_supplementary} />}
    />
  );
}
