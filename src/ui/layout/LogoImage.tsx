import { useEffect, useEffectEvent, useState } from 'react';
import type { ImageStyle, LayoutChangeEvent } from 'react-native';
import { system } from '@/platform/system';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setLogoHeaderHeight } from '@/store/setters/application';
import { useOnChange } from '@/ui/useOnChange';
import { dimensions } from '@/ui/tokens/dimensions';
import { LogoPicture, type LogoSize } from './LogoPicture';

interface LogoImageProps {
  /** The width if the logo would otherwise be too wide. */
  width?: number;
  /** Stores the height of the logo, because the home screen's header needs it. */
  isHomeScreen?: boolean;
  /** Hides the logo while `isLoadingImage` is true. Calls `setIsLoadingImage(false)` once the logo can be shown. */
  isShowLoader?: boolean;
  isLoadingImage?: boolean;
  setIsLoadingImage?: (isLoading: boolean) => void;
  imgStyle?: ImageStyle;
  /** "light" paints the logo white. */
  top_bar_theme?: 'dark' | 'light';
}

/** The logo is shown after this time at the latest, even if its height is still changing. */
const MAX_HIDDEN_MS = 1500;
const maxWidth = dimensions.fullWidth - 30;

/** The restaurant's logo, as tall as the settings say. If it would be too wide, `width` limits it instead. */
export const LogoImage = ({
  width = maxWidth,
  isHomeScreen,
  isShowLoader,
  isLoadingImage,
  setIsLoadingImage,
  imgStyle,
  top_bar_theme = 'dark',
}: LogoImageProps) => {
  const dispatch = useAppDispatch();
  const logoHeight = useAppSelector((state) => state.applicationState.logoHeight);
  const mainLogoHeight = useAppSelector((state) => state.applicationState.mainLogoHeight);
  const isLoadingNearestOutLet = useAppSelector((state) => state.applicationState.isLoadingNearestOutLet);

  // Only new settings or a new outlet reset the size. `logoHeight` doesn't, because this logo changes it.
  const resetTrigger = `${mainLogoHeight} ${isLoadingNearestOutLet}`;
  const [size, setSize] = useState<LogoSize>({ height: logoHeight });
  useOnChange(resetTrigger, () => setSize({ height: logoHeight }));
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (isHomeScreen) dispatch(setLogoHeaderHeight(layout.height));
    if (layout.width > maxWidth) setSize({ width });
  };

  const isHidden = isShowLoader && isLoadingImage;
  const showLogo = useEffectEvent(() => setIsLoadingImage?.(false));
  // Any height other than the server's may still change.
  const isHeightFinal = useEffectEvent(() => logoHeight === mainLogoHeight);
  useEffect(() => {
    if (isHeightFinal()) showLogo();
    const timer = setTimeout(showLogo, MAX_HIDDEN_MS);
    return () => clearTimeout(timer);
  }, [resetTrigger]);

  const isLight = top_bar_theme === 'light';
  return (
    <LogoPicture
      isCached={system === 'ios' && !isLight}
      size={size}
      style={{
        zIndex: 0,
        opacity: isHidden ? 0 : 1,
        ...imgStyle,
        ...(isLight && { tintColor: '#FFFFFF' }),
      }}
      onLayout={onLayout}
    />
  );
};
