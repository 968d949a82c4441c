import { scaleSize } from '@/core/metrics';
import { useAssets } from './assets';
import { SubImage } from './SubImage';

export interface AvatarViewProps {
  /** Address of the picture. Without it a default is shown. */
  url?: string | null;
  /** In design units. */
  size?: number;
}

/** Picture of a person. */
export function AvatarView({ url, size = 40 }: AvatarViewProps) {
  const { default_user_avatar } = useAssets();
  const side = scaleSize(size);
  return (
    <SubImage
      source={url ? { uri: url } : null}
      defaultSource={default_user_avatar}
      style={{ width: side, height: side, borderRadius: side / 2 }}
    />
  );
}
