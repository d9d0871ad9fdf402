import { takeWalks } from './walk.fixture';

takeWalks('cart', (seed) => seed % 6 < 2);
