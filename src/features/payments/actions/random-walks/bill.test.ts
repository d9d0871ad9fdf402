import { runRandomWalks } from './walk.fixture';

runRandomWalks('bill', (seed) => seed % 6 === 3);
