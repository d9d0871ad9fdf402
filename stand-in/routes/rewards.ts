import type { Route } from '../route.ts';

export const rewardRoutes: Route[] = [];
