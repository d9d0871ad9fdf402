import type { CartItemEntry } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import { unitsWithoutPartner } from '@/features/cart/rules/recalculateEntry';
import { type DishCard, isCustomisable } from './addDecision';

export type Direction = 'increment' | 'decrement';

/** A unit of a dish that "−" can remove without asking the guest which one. */
export interface RemovableUnit {
  customizationIndex?: number;
  childCustomizationIndex?: number;
  childId?: string;
}

export type StepperStep = 'add' | 'start pair' | 'repeat last' | 'choose line' | { unitToRemove: RemovableUnit };

/** "−" removes one unit of the dish and the dish paired with it. If the units differ, the guest chooses one. */
const decrementStep = (foodItem: MenuItemView, entry: CartItemEntry): StepperStep => {
  const { quantity: plainUnits, total_quantity, customizations = [], children } = entry;
  const lineCount = customizations.length + (plainUnits > 0 ? 1 : 0);
  if (isCustomisable(foodItem) && lineCount > 1) return 'choose line';

  const unit: RemovableUnit = customizations.length > 0 ? { customizationIndex: 0 } : {};
  const partnersOfCustomisation = customizations.length === 1 ? customizations[0]?.children : undefined;
  const partners = children ?? partnersOfCustomisation ?? {};
  const [firstPartner, ...otherPartners] = Object.entries(partners);
  if (!firstPartner) return { unitToRemove: unit };
  if (unitsWithoutPartner(total_quantity, partners) > 0) return 'choose line';

  const [partnerKey, partner] = firstPartner;
  const partnerCustomisations = partner.customizations?.length ?? 0;
  if (otherPartners.length > 0 || partnerCustomisations > 1) return 'choose line';
  if (partnerCustomisations > 0 && plainUnits > 0) return 'choose line';
  return { unitToRemove: { ...unit, childId: partnerKey.trim(), childCustomizationIndex: 0 } };
};

/** What a press on the stepper does. */
export const stepperStep = ({ foodItem, kind }: DishCard, direction: Direction, entry: CartItemEntry): StepperStep => {
  if (direction === 'decrement') return decrementStep(foodItem, entry);
  if (isCustomisable(foodItem)) return kind === 'companion' ? 'repeat last' : 'choose line';
  return foodItem.secondary_category_id ? 'start pair' : 'add';
};
