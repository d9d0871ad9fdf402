import { takeWalks } from './walk.fixture';

takeWalks('table', (seed) => seed % 7 === 3);
