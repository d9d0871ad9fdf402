import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import { unitsWithoutPartner } from '@/features/cart/rules/recalculateEntry';
import { type DishCard, isCustomisable } from './addDecision';

export type Direction = 'increment' | 'decrement';

/** A unit that "−" can remove without asking the guest which one. */
export interface RemovableUnit {
  customizationIndex?: number;
  childCustomizationIndex?: number;
  childId?: string;
}

export type StepperStep = 'add' | 'start pair' | 'repeat last' | 'choose line' | RemovableUnit;

/**
 * Adds the partner that is removed together with the unit. If there are several possibilities, the guest has to choose.
 */
const withPartner = (
  unit: RemovableUnit,
  plainUnits: number,
  partners: CartItems = {},
): RemovableUnit | 'choose line' => {
  const [firstPartner, ...otherPartners] = Object.entries(partners);
  if (!firstPartner) return unit;
  const [partnerKey, partner] = firstPartner;
  const customisations = partner.customizations?.length ?? 0;
  const isAmbiguous = otherPartners.length > 0 || customisations > 1 || (customisations > 0 && plainUnits > 0);
  return isAmbiguous ? 'choose line' : { ...unit, childId: partnerKey.trim(), childCustomizationIndex: 0 };
};

const unitToRemove = (foodItem: MenuItemView, entry: CartItemEntry) => {
  const { quantity, total_quantity, customizations = [], children } = entry;
  const lineCount = customizations.length + (quantity > 0 ? 1 : 0);
  if (isCustomisable(foodItem) && lineCount > 1) return 'choose line';
  const unit = customizations.length > 0 ? { customizationIndex: 0 } : {};
  const partners = children ?? (customizations.length === 1 ? customizations[0]?.children : undefined);
  if (partners && unitsWithoutPartner(total_quantity, partners) > 0) return 'choose line';
  return withPartner(unit, quantity, partners);
};

/** What a press on the stepper does. */
export const stepperStep = ({ foodItem, kind }: DishCard, direction: Direction, entry: CartItemEntry): StepperStep => {
  if (direction === 'decrement') return unitToRemove(foodItem, entry);
  if (isCustomisable(foodItem)) return kind === 'companion' ? 'repeat last' : 'choose line';
  return foodItem.secondary_category_id ? 'start pair' : 'add';
};
