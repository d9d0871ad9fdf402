import type { ItemCategory } from './records/menu';

/** The category in which the menu lists a dish, for one that stands in a sub-category as well. */
export const topCategoryOf = (category?: ItemCategory) => category?.parent_id || category?.category_id;
