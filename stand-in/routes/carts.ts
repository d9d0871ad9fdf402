import type { Route } from '../route.ts';

export const cartRoutes: Route[] = [];
