import type { CoupledOfferLink, MenuOffer, ModeDetail } from '../../../src/constants/records/menu.ts';

const offer = (offer_type: string, ordering_modes: ModeDetail[], ...links: CoupledOfferLink[]): MenuOffer => ({
  offer_type,
  ordering_modes,
  hidden: false,
  active: true,
  allow_offer_clubbing: true,
  validate_from: null,
  validate_to: null,
  coupled_categories: links,
});

interface Pair {
  itemId: number;
  /** Id of the section or category that contains the dish. */
  from: number;
  /** Id of the category to choose the second dish from. */
  to: number;
}

/** For a dish that guests can only buy together with one from another category. */
export const pairOffer = (modes: ModeDetail[], { itemId, from, to }: Pair) =>
  offer('coupled_offer', modes, {
    primary_category_id: from,
    secondary_category_id: to,
    module_name: 'items',
    module_id: itemId,
  });

/** For a category in which the cheaper of two dishes is free. */
export const bogoOffer = (modes: ModeDetail[], categoryId: number) => ({
  ...offer('bogo_with_view', modes, {
    primary_category_id: categoryId,
    secondary_category_id: categoryId,
    module_name: 'category',
    module_id: categoryId,
  }),
  apply_on_addon: 0,
});

/** Applies automatically, unlike coupons. */
export const categoryDiscount = (modes: ModeDetail[], categoryId: number, percentage: number): MenuOffer => ({
  ...offer('menu_discount', modes),
  percentage,
  offer_categories: [{ required_item_category_id: categoryId }],
});
