import { ImageBackground } from 'react-native';
import { type SubImageProps, useImage } from './SubImage';

export const SubImageBackground = (props: SubImageProps) => <ImageBackground {...useImage(props)} />;
