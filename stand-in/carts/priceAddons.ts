import { readNumber } from '../../src/constants/readNumber.ts';
import type { CartItemCustomization, SelectedAddonChoice } from '../../src/constants/records/cart.ts';
import type { AddonLink } from '../../src/constants/records/menu.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { detailIn, isSold, NotSold, type Shop, titleIn, titlesOf } from './shop.ts';

/** The app sends the add-ons of each group under the group's id, next to other fields that aren't lists. */
const chosenGroups = (customization: CartItemCustomization | undefined) =>
  Object.entries(customization ?? {}).flatMap(([groupId, choices]: [string, unknown]) =>
    Array.isArray(choices) ? [{ groupId, choices: choices as SelectedAddonChoice[] }] : [],
  );

const priceGroup = (shop: Shop, groupId: ServerId, choices: SelectedAddonChoice[]) => {
  const group = shop.menu.restaurant_addon_group?.find(({ id }) => isSameId(id, groupId));
  const groupTitles = titlesOf(group?.addon_group_translations, 'group_name');
  const [least, most] = [group?.min_addons ?? 0, group?.max_addons || Infinity];
  if (choices.length < least || choices.length > most) throw new NotSold('addon', groupTitles);

  return choices.map((choice) => {
    const addon = shop.menu.restaurant_addon_group_choices?.find(
      (each) => isSameId(each.id, choice.choice_id) && isSameId(each.restaurant_addon_group_id, groupId),
    );
    if (!addon) throw new NotSold('addon', { [shop.languageId]: { title: choice.name } });
    const titles = titlesOf(addon.addon_choice_translations, 'name');
    const detail = detailIn(shop, addon.choice_ordering_mode_details);
    if (!isSold(detail)) throw new NotSold('addon', titles);
    return {
      addon_group_id: Number(groupId),
      choice_id: choice.choice_id,
      name: titleIn(shop, titles),
      price: readNumber(detail.price),
      group_name: titleIn(shop, groupTitles),
    };
  });
};

/** The chosen add-ons at current prices. Throws if one isn't available, or if a group has too few or too many. */
export const priceAddons = (shop: Shop, links: AddonLink[], customization: CartItemCustomization | undefined) => {
  const chosen = chosenGroups(customization);
  const isOffered = (groupId: string) => links.some((link) => isSameId(link.restaurant_addon_group_id, groupId));
  const notOffered = chosen.find(({ groupId }) => !isOffered(groupId));
  if (notOffered) throw new NotSold('addon', { [shop.languageId]: { title: notOffered.choices[0]?.group_name ?? '' } });

  return links.flatMap(({ restaurant_addon_group_id: id }) =>
    priceGroup(shop, id, chosen.find(({ groupId }) => isSameId(groupId, id))?.choices ?? []),
  );
};
