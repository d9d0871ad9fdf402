import { takeWalks } from './walk.fixture';

takeWalks('club', (seed) => seed % 6 === 4);
