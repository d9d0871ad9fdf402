import type { OutletTable } from '@/constants/records/table';
import { comesLater } from '@/shell/comesLater';

/** Without a code it asks for the attached table. */
export const refreshTable = comesLater<[{ qrData?: string; isDeeplinkTable?: boolean }?], OutletTable | null>(null);
