import { runRandomWalks } from './walk.fixture';

runRandomWalks('table', (seed) => seed % 6 === 2);
