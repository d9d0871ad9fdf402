import type { MenuItemView } from '@/constants/records/menuViews';
import type { Amount } from '@/constants/records/values';

type Label = (key: string, fallback?: string) => string;

/** A dish, or one of its variants. */
export type Portion = Pick<
  MenuItemView,
  'quantity' | 'quantity_unit_translations' | 'serves' | 'serves_unit' | 'calories' | 'allergens'
>;

/** A nought says nothing; a text such as "1-2" does. */
const isKnown = (value: Amount | null | undefined) => Number(value ?? 0) !== 0;

/** "250 ml | serves 2 people | 320 kcal | contains Milk, Nuts": whatever of it is known. */
export const dishDetails = (portion: Portion, languageId: number, label: Label) => {
  const { quantity, quantity_unit_translations, serves, serves_unit, calories, allergens } = portion;
  const [unit = ''] = Object.values(quantity_unit_translations[languageId] ?? {});
  const names = allergens.map(({ translation }) => translation[languageId]?.display_name ?? '');
  return [
    isKnown(quantity) && `${quantity} ${unit}`,
    isKnown(serves) && `${label('serves', 'serves')} ${serves} ${serves_unit ?? ''}`,
    isKnown(calories) && `${calories} ${label('kcal', 'kcal')}`,
    names.length && `${label('contains', 'contains')} ${names.join(', ')}`,
  ]
    .filter(Boolean)
    .join(' | ');
};
