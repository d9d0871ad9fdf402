import type { Outlet } from '@/constants/records/outlet';
import { comesLater } from '@/shell/comesLater';

export const checkIsInProcessCartIdProcessed = comesLater<[{ outlet: Outlet }]>(undefined);
