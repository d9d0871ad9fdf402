import { Image as CachedImage } from 'expo-image';
import { useEffect, useState } from 'react';
import { Image, type ImageStyle, type LayoutChangeEvent } from 'react-native';
import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { useAppSelector } from '@/store/hooks';
import { selectHasSettings, selectRestaurantName } from '@/store/slices/applicationState';
import { RestaurantName } from './RestaurantName';
import { useLogo } from './useLogo';

/** Only one side is set. The other one is calculated from the picture's aspect ratio. */
export type LogoSize = { height: number } | { width: number };

const UNKNOWN_ASPECT_RATIO = 0.5;

/** Measures the picture again if new settings change its URL. */
const useAspectRatio = (url: string) => {
  const [measured, setMeasured] = useState({ url: '', aspectRatio: UNKNOWN_ASPECT_RATIO });
  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    const onSize = (width: number, height: number) => {
      if (isCurrent && width && height) setMeasured({ url, aspectRatio: width / height });
    };
    Image.getSize(url, onSize, () => {});
    return () => {
      isCurrent = false;
    };
  }, [url]);
  return measured.url === url ? measured.aspectRatio : UNKNOWN_ASPECT_RATIO;
};

interface LogoPictureProps {
  isCached: boolean;
  size: LogoSize;
  style?: ImageStyle;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** The restaurant's logo, or its name if the logo is missing or can't be loaded. Empty until there are settings. */
export const LogoPicture = ({ isCached, size, style, onLayout }: LogoPictureProps) => {
  const { logo: uri, onError } = useLogo();
  const name = useAppSelector(selectRestaurantName);
  const aspectRatio = useAspectRatio(uri);
  const hasSettings = useAppSelector(selectHasSettings);
  if (!uri) return hasSettings && <RestaurantName />;

  const Picture = isCached ? CachedImage : Image;
  return (
    <Picture
      accessible
      accessibilityRole="image"
      accessibilityLabel={name || APP_DISPLAY_NAME}
      source={{ uri }}
      resizeMode="contain"
      style={{ marginHorizontal: 15, ...size, aspectRatio, ...style }}
      onError={onError}
      onLayout={onLayout}
    />
  );
};
