import type { TableOrderingMode } from '@/constants/records/table';
import { comesLater } from '@/shell/comesLater';

export const updateDineInTabSettings = comesLater<[{ tableOrderingModeData: TableOrderingMode }]>(undefined);
