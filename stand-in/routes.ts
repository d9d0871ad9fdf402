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

/** Every endpoint that this server answers. The others are refused until someone builds them. */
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
