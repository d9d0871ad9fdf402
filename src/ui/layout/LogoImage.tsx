import { useEffect, useEffectEvent, useState } from 'react';
import type { ImageStyle, LayoutChangeEvent } from 'react-native';
import { system } from '@/platform/system';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setLogoHeaderHeight } from '@/store/setters/application';
import { dimensions } from '@/ui/tokens/dimensions';
import { LogoPicture, type LogoSize } from './LogoPicture';

interface LogoImageProps {
  /** The width of a logo that would be too wide. */
  width?: number;
  /** Tells the store how high the logo became: the home header takes its height from it. */
  isHomeScreen?: boolean;
  /** Keeps the logo invisible while `isLoadingImage` is set; the logo clears that flag. */
  isShowLoader?: boolean;
  isLoadingImage?: boolean;
  setIsLoadingImage?: (isLoading: boolean) => void;
  imgStyle?: ImageStyle;
  /** "light" paints the logo white. */
  top_bar_theme?: 'dark' | 'light';
}

const SETTLING_MS = 1500;
const widest = dimensions.fullWidth - 30;

/** The restaurant's logo in headers. */
export const LogoImage = ({
  width = widest,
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

  // The height is taken anew with new settings or a new outlet only: this logo itself changes `logoHeight`.
  const occasion = `${mainLogoHeight} ${isLoadingNearestOutLet}`;
  const heightFromStore = { occasion, size: { height: logoHeight, marginHorizontal: 15 } as LogoSize };
  const [sizing, setSizing] = useState(heightFromStore);
  if (sizing.occasion !== occasion) setSizing(heightFromStore);

  const showLogo = useEffectEvent(() => setIsLoadingImage?.(false));
  const showFinalLogo = useEffectEvent(() => {
    if (mainLogoHeight === logoHeight) showLogo();
  });
  useEffect(() => {
    showFinalLogo();
    const timer = setTimeout(showLogo, SETTLING_MS);
    return () => clearTimeout(timer);
  }, [occasion]);

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (isHomeScreen) dispatch(setLogoHeaderHeight(layout.height));
    if (layout.width > widest) setSizing({ occasion, size: { width, marginHorizontal: 15 } });
  };

  const isLight = top_bar_theme === 'light';
  return (
    <LogoPicture
      isCached={system === 'ios' && !isLight}
      size={sizing.size}
      style={{
        zIndex: 0,
        opacity: isLoadingImage && isShowLoader ? 0 : 1,
        ...imgStyle,
        ...(isLight && { tintColor: '#FFFFFF' }),
      }}
      onLayout={onLayout}
    />
  );
};
