import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const SignUp = ComesLaterScreen;
