import { runRandomWalks } from './walk.fixture';

runRandomWalks('cart', (seed) => seed % 6 < 2);
