import type { CachedMenu } from '@/constants/records/menu';
import type { AddonChoiceView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import type { ModeTab } from './inMode';
import { indexMenu, type MenuIndex } from './menuIndex';
import { readOffers } from './menuOffers';
import { shareHours } from './sharedHours';

/** Cached by menu, because the index is the same for all ordering modes. */
const indexes = new WeakMap<CachedMenu, MenuIndex>();

const indexOf = (menu: CachedMenu) => {
  const index = indexes.get(menu) ?? indexMenu(menu);
  indexes.set(menu, index);
  return index;
};

/** The menu in one ordering mode at one time, with everything that is needed to build its dishes. */
export const menuMode = (menu: CachedMenu, tab: ModeTab, now: Date) => ({
  tab,
  index: indexOf(menu),
  offers: readOffers(menu.offers, tab, now),
  hours: shareHours(tab, now),
  /** Cached by group, because many dishes share the same add-ons. */
  addonChoices: new Map<ServerId, AddonChoiceView[]>(),
});

export type MenuMode = ReturnType<typeof menuMode>;

type Sequenced = { display_sequence?: number | null };

const positionOf = ({ display_sequence }: Sequenced) => display_sequence ?? Number.MAX_SAFE_INTEGER;

/** Sorts by `display_sequence`. Entries without one come last, and equal ones keep their order. */
export const inSequence = <Entry extends Sequenced>(entries: Entry[]) =>
  entries.length < 2 ? entries : [...entries].sort((one, other) => positionOf(one) - positionOf(other));
