import { takeWalks } from './walk.fixture';

takeWalks('voucher', (seed) => seed % 6 === 5);
