import { useUserInterfaceStyle } from '../../core/theme';
import { Icon } from '../../ui/icons/Icon';

/** Shows which one of several is chosen. */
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
