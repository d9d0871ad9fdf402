import type { OutletTable } from '../../src/constants/records/table.ts';
import { modeIds } from './outlets.ts';

const table = (
  id: number,
  code: string,
  outlet_id: number,
  kind: 'fine_dine' | 'qsr' | 'self_serve',
): [string, OutletTable] => [
  code,
  {
    id,
    code,
    internal_name: `Table ${id % 100}`,
    outlet_id,
    current_session: null,
    ordering_mode: { outlet_id, restaurant_ordering_mode_id: modeIds[kind], restaurant_ordering_mode: kind },
  },
];

/** The keys are the codes that guests scan or type in. */
export const tables: Record<string, OutletTable> = Object.fromEntries([
  table(101, 'RIVER1', 1, 'fine_dine'),
  table(102, 'RIVER2', 1, 'fine_dine'),
  table(201, 'BOPAL1', 2, 'qsr'),
  table(301, 'BANDRA1', 3, 'self_serve'),
]);
