import type { OutletTable } from '@/constants/records/table';
import { comesLater } from '@/shell/comesLater';

/** Like `refreshTable`, and moves the app to the table's outlet. */
export const fetchTableDetail = comesLater<[{ qrData?: string; isDeeplinkTable?: boolean }?], OutletTable | null>(null);
