import type { MenuItemView } from '@/constants/records/menuViews';
import type { Amount } from '@/constants/records/values';

type Label = (key: string, fallback?: string) => string;

/** The fields that `dishDetails` describes. Variants have them as well. */
export type Portion = Pick<
  MenuItemView,
  'quantity' | 'quantity_unit_translations' | 'serves' | 'serves_unit' | 'calories' | 'allergens'
>;

/** Zero means unknown. A string such as "1-2" is a known value. */
const isKnown = (value: Amount | null | undefined) => Number(value ?? 0) !== 0;

/** For example "250 ml | serves 2 people | 320 kcal | contains Milk, Nuts". Leaves out what is unknown. */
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
