import type { ComponentType } from 'react';
import { onFirstUse } from './onFirstUse';

/** Screens for whoever builds the app, opened by a link: `grubvella://kit-gallery?`. Builds for guests lack them. */
export const developmentRoutes: Record<string, ComponentType> =
  process.env.EXPO_PUBLIC_IS_DEVELOPMENT === 'yes'
    ? {
        'kit-gallery': onFirstUse(() => import('@/ui/gallery/KitGallery'), 'KitGallery'),
        'collapsing-home': onFirstUse(
          () => import('@/features/home/components/collapsing/CollapsingHeaderHomeLayout'),
          'CollapsingHeaderHomeLayout',
        ),
        'ordering-modes': onFirstUse(() => import('@/features/home/components/ModePiecesSample'), 'ModePiecesSample'),
        'table-number': onFirstUse(
          () => import('@/features/dine-in/components/TableNumberSample'),
          'TableNumberSample',
        ),
      }
    : {};
