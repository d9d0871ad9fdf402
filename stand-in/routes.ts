import type { Route } from './route.ts';
import { guestRoutes } from './routes/guest.ts';
import { locationRoutes } from './routes/location.ts';
import { orderRoutes } from './routes/orders.ts';
import { restaurantRoutes } from './routes/restaurant.ts';

/** Every endpoint that this server answers. The others are refused until someone builds them. */
export const routes: Route[] = [...restaurantRoutes, ...locationRoutes, ...guestRoutes, ...orderRoutes];
