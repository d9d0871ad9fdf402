import type { World } from '../worlds.ts';

/** A table on the start page, where developers play the restaurant's staff. */
export interface BoardTable {
  code: string;
  name: string;
  isOpen: boolean;
  /** Guests at this table share one bill. */
  isShared: boolean;
}

export const tableBoard = ({ state }: World): BoardTable[] =>
  Object.values(state.tables).map(({ code, internal_name, outlet_id, current_session, ordering_mode }) => ({
    code,
    name: [internal_name, state.outlets[outlet_id]?.name].join(' · '),
    isOpen: Boolean(current_session),
    isShared: ordering_mode?.restaurant_ordering_mode === 'fine_dine',
  }));
