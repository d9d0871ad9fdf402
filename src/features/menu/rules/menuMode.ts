import type { CachedMenu } from '@/constants/records/menu';
import type { AddonChoiceView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import type { ModeTab } from './inMode';
import { indexMenu, type MenuIndex } from './menuIndex';
import { readOffers } from './menuOffers';
import { shareHours } from './sharedHours';

/** A menu is indexed once, whatever the ordering mode. */
const indexes = new WeakMap<CachedMenu, MenuIndex>();

const indexOf = (menu: CachedMenu) => {
  const index = indexes.get(menu) ?? indexMenu(menu);
  indexes.set(menu, index);
  return index;
};

/** The menu as one ordering mode sells it at one moment: what dishes, variants and add-ons are read with. */
export const menuMode = (menu: CachedMenu, tab: ModeTab, now: Date) => ({
  tab,
  index: indexOf(menu),
  offers: readOffers(menu.offers, tab, now),
  hours: shareHours(tab, now),
  /** By group: many dishes offer the same add-ons. */
  addonChoices: new Map<ServerId, AddonChoiceView[]>(),
});

export type MenuMode = ReturnType<typeof menuMode>;

type Placed = { display_sequence?: number | null };

/** What has no place comes last. Equal places keep their order. */
export const inSequence = <Entry extends Placed>(entries: Entry[]) =>
  entries.length < 2
    ? entries
    : [...entries].sort((one, other) => (one.display_sequence ?? Infinity) - (other.display_sequence ?? Infinity) || 0);
