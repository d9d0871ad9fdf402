import { runRandomWalks } from './runRandomWalks.fixture';

runRandomWalks('bill', (seed) => seed % 6 === 3);
