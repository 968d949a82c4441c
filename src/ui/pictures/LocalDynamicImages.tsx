import { useEffect, useState } from 'react';
import { SubImage, type SubImageProps } from './SubImage';

export interface LocalDynamicImagesProps extends Omit<SubImageProps, 'source' | 'defaultUrl'> {
  sourceList?: SubImageProps['source'][];
  /** Milliseconds for all pictures together. 0 shows only the first one. */
  duration?: number;
}

/** Shows pictures one after another in a loop. On the kit's page only. */
export function LocalDynamicImages({ sourceList = [], duration = 0, ...image }: LocalDynamicImagesProps) {
  const [frame, setFrame] = useState(0);
  const count = sourceList.length;
  useEffect(() => {
    if (!(duration > 0 && count > 1)) return;
    const timer = setInterval(() => setFrame((shown) => (shown + 1) % count), duration / count);
    return () => clearInterval(timer);
  }, [duration, count]);
  return <SubImage {...image} source={sourceList[frame]} defaultUrl={image.defaultSource} />;
}
