import type { LanguageLabels } from '../../../src/constants/records/outlet.ts';
import { languages, type Texts } from '../texts.ts';
import { account } from './account.ts';
import { cart } from './cart.ts';
import { checkout } from './checkout.ts';
import { customisation } from './customisation.ts';
import { dineIn } from './dineIn.ts';
import { home } from './home.ts';
import { menu } from './menu.ts';
import { offers } from './offers.ts';
import { orders } from './orders.ts';
import { payments } from './payments.ts';
import { rewards } from './rewards.ts';
import { shell } from './shell.ts';

/** By the key that the app passes to `label()`. Each key may only be in one area. */
export type AreaLabels = Record<string, Texts>;

export const areaLabels: Record<string, AreaLabels> = {
  shell,
  menu,
  home,
  cart,
  customisation,
  checkout,
  account,
  orders,
  payments,
  offers,
  dineIn,
  rewards,
};

const texts = Object.values(areaLabels).flatMap((area) => Object.entries(area));

/** All of the app's labels, by language code. */
export const labels: Record<string, LanguageLabels> = Object.fromEntries(
  languages.map(({ language }, index) => [
    language,
    Object.fromEntries(texts.map(([key, each]) => [key, each[index] ?? ''])),
  ]),
);
