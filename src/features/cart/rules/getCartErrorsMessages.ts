import type { CartErrors } from '@/constants/records/cart';

const textOf = (parts: string[], end = '') => (parts.length > 0 ? parts.join(',') + end : '');

/** Lists the dishes, add-ons and offers that the server has rejected. */
export const getCartErrorsMessages = (errors: CartErrors | null | undefined, languageId: number): string => {
  const titlesIn = (list: CartErrors['invalid_items_errors'] = []) =>
    list.map(({ translation }) => translation?.[languageId]?.title ?? '');
  const parts = [
    textOf(titlesIn(errors?.invalid_items_errors), ','),
    textOf(titlesIn(errors?.invalid_addon_errors)),
    textOf(errors?.invalid_offer_errors ?? [], ','),
  ];
  return parts.some(Boolean) ? parts.join(' ') : '';
};
