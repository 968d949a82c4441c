import { useUserInterfaceStyle } from '@/core/theme';
import { Icon } from '../icons/Icon';

/** Radio button of a choice. */
export function RadioMark({ isOn }: { isOn: boolean }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <Icon
      name={isOn ? 'choose3' : 'danxuankuang-wei'}
      size={22}
      color={isOn ? appColor.mainTheme : appColor.text_tips}
    />
  );
}
