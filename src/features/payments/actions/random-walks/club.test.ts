import { runRandomWalks } from './walk.fixture';

runRandomWalks('club', (seed) => seed % 6 === 4);
