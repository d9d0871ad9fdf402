import { memoize } from 'es-toolkit/function/memoize';
import type { CachedMenu } from '@/constants/records/menu';
import type { ServerId } from '@/constants/records/values';
import { filterAddonsGroupChoices } from './addonChoiceViews';
import type { ModeTab } from './inMode';
import { indexMenu, type MenuIndex } from './menuIndex';
import { readOffers } from './menuOffers';
import { shareHours } from './sharedHours';

/** Cached by menu, because the index is the same for all ordering modes. */
const indexes = new WeakMap<CachedMenu, MenuIndex>();

const menuIndexOf = (menu: CachedMenu) => {
  const index = indexes.get(menu) ?? indexMenu(menu);
  indexes.set(menu, index);
  return index;
};

/** A menu in one ordering mode at one time: everything that is needed to build its categories and dishes. */
export const menuInMode = (menu: CachedMenu, tab: ModeTab, now: Date) => {
  const index = menuIndexOf(menu);
  return {
    categories: menu.categories,
    tab,
    index,
    offers: readOffers(menu.offers, tab, now),
    hours: shareHours(tab, now),
    /** Only builds the choices of each add-on group once, because many dishes share the same add-ons. */
    addonChoicesOf: memoize((groupId: ServerId) => filterAddonsGroupChoices(index, tab, groupId)),
  };
};

export type MenuInMode = ReturnType<typeof menuInMode>;
