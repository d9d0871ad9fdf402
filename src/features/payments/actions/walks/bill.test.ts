import { takeWalks } from './walk.fixture';

takeWalks('bill', (seed) => seed % 7 === 4);
