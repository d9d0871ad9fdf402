import type { ItemCategory } from './records/menu';

/** Returns the id of a dish's category. If the dish is in a sub-category, that is the category above it. */
export const topCategoryIdOf = (category?: ItemCategory) => category?.parent_id || category?.category_id;
