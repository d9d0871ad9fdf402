import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const AddNewUPIID = ComesLaterScreen;
