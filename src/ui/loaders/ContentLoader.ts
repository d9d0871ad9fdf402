import type { ComponentType, ReactNode } from 'react';
import Loader, { type IContentLoaderProps } from 'react-content-loader/native';

export { Rect } from 'react-content-loader/native';

interface ContentLoaderProps extends IContentLoaderProps {
  width: number;
  height: number;
  viewBox?: string;
  'aria-hidden'?: boolean;
  children: ReactNode;
}

/** A shimmering sketch. The library's types differ between phone and browser. */
export const ContentLoader = Loader as ComponentType<ContentLoaderProps>;
