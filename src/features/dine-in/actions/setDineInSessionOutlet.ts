import { comesLater } from '@/shell/comesLater';

interface SessionOutlet {
  /** The outlet's id. Missing: the guest has no open session. */
  selectedOutLet?: number;
  menuLoaded?: Promise<boolean>;
}

export const setDineInSessionOutlet = comesLater<[], SessionOutlet | undefined>(undefined);
