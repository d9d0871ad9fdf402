import { takeWalks } from './walk.fixture';

takeWalks('voucher', (seed) => seed % 7 === 6);
