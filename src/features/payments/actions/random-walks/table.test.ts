import { runRandomWalks } from './runRandomWalks.fixture';

runRandomWalks('table', (seed) => seed % 6 === 2);
