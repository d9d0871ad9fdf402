import type { World } from '../worlds.ts';

/** A table as the staff sees it. */
export interface BoardTable {
  code: string;
  name: string;
  isOpen: boolean;
  /** Friends at it order into one bill. */
  isShared: boolean;
}

export const tableBoard = ({ state }: World): BoardTable[] =>
  Object.values(state.tables).map(({ code, internal_name, outlet_id, current_session, ordering_mode }) => ({
    code,
    name: [internal_name, state.outlets[outlet_id]?.name].join(' · '),
    isOpen: Boolean(current_session),
    isShared: ordering_mode?.restaurant_ordering_mode === 'fine_dine',
  }));
