import { runRandomWalks } from './runRandomWalks.fixture';

runRandomWalks('voucher', (seed) => seed % 6 === 5);
