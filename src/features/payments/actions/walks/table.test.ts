import { takeWalks } from './walk.fixture';

takeWalks('table', (seed) => seed % 6 === 2);
