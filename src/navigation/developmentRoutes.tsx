import type { ComponentType } from 'react';
import { lazyComponent } from './lazyComponent';

/** Screens for developers, opened by links such as `grubvella://kit-gallery?`. Builds for guests don't contain them. */
export const developmentRoutes: Record<string, ComponentType> =
  process.env.EXPO_PUBLIC_IS_DEVELOPMENT === 'yes'
    ? {
        'kit-gallery': lazyComponent(() => import('@/ui/gallery/KitGallery'), 'KitGallery'),
        'collapsing-home': lazyComponent(
          () => import('@/features/home/components/collapsing/CollapsingHeaderHomeLayout'),
          'CollapsingHeaderHomeLayout',
        ),
        'ordering-modes': lazyComponent(
          () => import('@/features/home/components/OrderingModesSample'),
          'OrderingModesSample',
        ),
        'table-number': lazyComponent(
          () => import('@/features/dine-in/components/TableNumberSample'),
          'TableNumberSample',
        ),
      }
    : {};
