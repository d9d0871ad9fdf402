import { runRandomWalks } from './runRandomWalks.fixture';

runRandomWalks('cart', (seed) => seed % 6 < 2);
