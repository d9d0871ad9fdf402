import { takeWalks } from './walk.fixture';

takeWalks('bill', (seed) => seed % 6 === 3);
