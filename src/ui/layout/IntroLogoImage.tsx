import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { system } from '@/platform/system';
import { useAppSelector } from '@/store/hooks';
import { dimensions } from '@/ui/tokens/dimensions';
import { LogoPicture, type LogoSize } from './LogoPicture';

const maxWidth = dimensions.fullWidth * 0.84;

/** The restaurant's logo on the first screen and on offer cards. Other screens use `LogoImage`. */
export const IntroLogoImage = ({ width }: { width?: number }) => {
  const logoHeight = useAppSelector((state) => state.applicationState.logoHeight);
  const [size, setSize] = useState<LogoSize>(width ? { width } : { height: logoHeight });

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > maxWidth) setSize({ width: width || maxWidth });
  };
  return <LogoPicture isCached={system === 'ios'} size={size} onLayout={onLayout} />;
};
