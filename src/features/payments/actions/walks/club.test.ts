import { takeWalks } from './walk.fixture';

takeWalks('club', (seed) => seed % 7 === 5);
