import { takeWalks } from './walk.fixture';

takeWalks('cart', (seed) => seed % 7 < 3);
