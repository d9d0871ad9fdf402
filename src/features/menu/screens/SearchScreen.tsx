import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const SearchScreen = ComesLaterScreen;
