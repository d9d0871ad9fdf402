import { runRandomWalks } from './runRandomWalks.fixture';

runRandomWalks('club', (seed) => seed % 6 === 4);
