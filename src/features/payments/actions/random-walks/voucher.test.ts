import { runRandomWalks } from './walk.fixture';

runRandomWalks('voucher', (seed) => seed % 6 === 5);
