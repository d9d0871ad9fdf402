import type { Route } from './route.ts';
import { accountRoutes } from './routes/account.ts';
import { cartRoutes } from './routes/carts.ts';
import { guestRoutes } from './routes/guest.ts';
import { locationRoutes } from './routes/location.ts';
import { offerRoutes } from './routes/offers.ts';
import { orderRoutes } from './routes/orders.ts';
import { paymentRoutes } from './routes/payments.ts';
import { restaurantRoutes } from './routes/restaurant.ts';
import { rewardRoutes } from './routes/rewards.ts';
import { tableRoutes } from './routes/tables.ts';

/** All endpoints that the stand-in implements. Requests to others get status 501. */
export const routes: Route[] = [
  ...restaurantRoutes,
  ...locationRoutes,
  ...guestRoutes,
  ...accountRoutes,
  ...cartRoutes,
  ...offerRoutes,
  ...orderRoutes,
  ...paymentRoutes,
  ...tableRoutes,
  ...rewardRoutes,
];
