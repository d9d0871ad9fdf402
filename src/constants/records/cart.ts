import type { ItemCategory, ModeDetail, OrderingModeData, VariantGroupView } from './menu';
import type { AddonGroupView, VariantOptionView } from './menuViews';
import type { OutletOffer } from './offer';
import type { Amount, Flag, ServerId, TranslationMap } from './values';

/**
 * The guest's cart. For example, three burgers, one of them with cheese, and a pizza that an offer pairs with a cola:
 *
 *     {
 *       ' 1': {
 *         title: 'Burger',
 *         total_quantity: 3,
 *         quantity: 2,
 *         customizations: [{ 5: [cheese], addon_information: { quantity: 1 } }],
 *       },
 *       ' 2': {
 *         title: 'Pizza',
 *         total_quantity: 1,
 *         quantity: 1,
 *         children: { ' 3': { title: 'Cola', total_quantity: 1, quantity: 1 } },
 *       },
 *     }
 *
 * These words have the same meaning in all code for the cart:
 * - entry: all units of one dish. Its key is the dish's id with a space in front, because JavaScript would sort plain
 *   numbers.
 * - plain and customised units: without and with choices, such as a size or add-ons.
 * - part: the units of an entry with the same choices. The burger has two: the plain units, and the one with cheese.
 * - pair: two dishes that an offer sells together. The second one is the partner of the first, and is stored in the
 *   `children` of the first one's part.
 * - free units: the guest gets them through an offer. `promotional_quantity` counts them, and `quantity` doesn't.
 * - line: a row of the cart screen, for one part or one pair. Also a row of the server's cart.
 */
export type CartItems = { [key: string]: CartItemEntry };

/** A chosen add-on. `name` and `group_name` are in the language that the guest used when they added it. */
export interface SelectedAddonChoice {
  choice_id: ServerId;
  name: string;
  group_name: string;
  choicePrice: number;
  translation?: TranslationMap;
  addonGroupChoiceTranslation?: TranslationMap;
  orderingModeData?: OrderingModeData;
  ordering_modes?: ModeDetail[];
}

export interface VariantInformation {
  variant_id: ServerId;
  variant_group_id: ServerId;
  variant_group_title?: string;
  title: string;
  description?: string | null;
  price?: Amount | null;
  compare_price?: Amount | null;
  discounted_price?: Amount | null;
  membership_price?: Amount | null;
  /** True if the guest was a club member when the prices were last checked. */
  userHasMembership?: boolean;
  secondary_category_id?: ServerId;
  food_type?: string | null;
  orderingModeData?: OrderingModeData;
  ordering_modes?: ModeDetail[];
  translation?: TranslationMap;
  variantGroupTranslation?: TranslationMap;
}

/** How many units share a customisation, and what they cost. */
interface AddonInformation {
  /** Units that the guest pays for. Free ones are in `promotional_quantity`. */
  quantity: number;
  /** The price of one unit with its add-ons. */
  total_price_with_addon: number;
  total_amount: number;
  amount_without_discount?: number;
  promotional_quantity?: number;
  cart_item_id?: ServerId | null;
  membership_price?: Amount | null;
  discounted_price?: number;
  /** The price of one unit's add-ons. */
  addonPrice?: number;
}

/** One way in which a dish is customised. Numeric keys are ids of add-on groups, with the add-ons chosen from them. */
export type CartItemCustomization = {
  [addonGroupId: number]: SelectedAddonChoice[];
  variant_information?: VariantInformation;
  /** Missing until the customisation is in the cart. */
  addon_information?: AddonInformation;
  /** Dishes that an offer pairs with these units. */
  children?: CartItems;
  membership_price?: Amount | null;

  // Only for adding the customisation to the cart. After that, `addon_information` has the current values.
  promotional_quantity?: number;
  cart_item_id?: ServerId | null;
};

/** All units of one dish in the cart. Cart requests contain it unchanged. */
export interface CartItemEntry {
  title: string;
  /** The price of one unit without customisation. */
  price: number;
  membership_price: Amount | null;
  /** Only units without customisation. `total_quantity` also includes customised ones, but not `children`. */
  quantity: number;
  total_amount: number;
  total_quantity: number;
  food_type?: string | null;
  discounted_price?: number;
  compare_price?: number;
  show_agmark?: Flag;
  orderingModeData?: OrderingModeData;
  ordering_modes?: ModeDetail[];
  itemCategory?: ItemCategory;
  category?: ServerId;
  translation?: TranslationMap;
  /** The server's id for the line. Missing until the cart has been sent. */
  cart_item_id?: ServerId | null;
  /** Set if guests can customise the dish. */
  itemCustomisations?: true;
  promotional_quantity?: number;
  /** Dishes that an offer pairs with plain units of this dish. Customised units have their own `children`. */
  children?: CartItems;
  customizations?: CartItemCustomization[];
  /**
   * Index of the customisation that the guest added last. If the guest has removed or replaced one since, this is the
   * index of the last customisation in the list.
   */
  lastCustomizationIndex?: number;
  /** What the default add-ons of a free dish would normally cost. The guest doesn't pay for them either. */
  defaultAddonPrice?: number;
}

/** What the server's copy of the cart depends on, apart from its offers. Equal snapshots have the same charges. */
export interface CartSnapshot {
  /** Id of the server's copy. `null` if there is none yet. */
  cartId: number | null;
  /** How many units of each dish the guest has chosen. Each combination of a dish and its choices has its own key. */
  units: { [dishAndChoices: string]: number };
  outletId?: number;
  modeId?: number | null;
  /** The guest's table. `undefined` if the ordering mode has no table service. */
  table?: { id: string | null; sessionId: ServerId | null };
  /** The delivery address. `null` until the outlet is known to deliver there. */
  addressId?: number | null;
  usesCashback: boolean;
  guestId?: ServerId;
  isMember: boolean;
  /** Instructions for the kitchen. They don't affect the charges. */
  note: string;
}

/** One unit of a dish that is being added to the cart. */
export interface AddToCartItem {
  id: ServerId;
  /** Defaults to the title in the guest's language. */
  title?: string;
  /** What this guest pays for a unit without customisation. */
  price: number;
  /** What this guest pays for a customised unit, including add-ons. */
  amount?: number;
  amount_without_discount?: number;
  membership_price?: Amount | null;
  discounted_price?: number;
  compare_price?: number;
  food_type?: string | null;
  show_agmark?: Flag;
  customizations?: CartItemCustomization;
  variant_information?: VariantInformation;
  children?: AddToCartItem;
  /** Where to insert the dish or its customisation if the cart doesn't have it yet. Defaults to the end. */
  removedIndex?: number;
  category?: ItemCategory;
  categories?: ItemCategory[];
  orderingModeData?: OrderingModeData;
  ordering_modes?: ModeDetail[];
  translation?: TranslationMap;
  promotional_quantity?: number;
  cart_item_id?: ServerId | null;
  defaultAddonPrice?: number;
  addon_groups?: AddonGroupView[];
  variants?: VariantGroupView<VariantOptionView>[];
  itemCustomisations?: boolean;
}

export interface ServerCartItem {
  item_id: ServerId;
  cart_item_id: ServerId;
  title: string;
  food_type?: string | null;
  show_agmark?: Flag;
  price: Amount;
  discounted_price?: Amount | null;
  compare_price?: Amount | null;
  membership_price?: Amount | null;
  quantity: number;
  /** Units that are free because of an offer. */
  promotional_quantity?: Amount | null;
  customizations?: {
    addon_group_id: number;
    choice_id: ServerId;
    name: string;
    price: Amount;
    group_name: string;
  }[];
  variant_option_information?: {
    id: ServerId;
    title: string;
    description?: string | null;
    price?: Amount | null;
    discounted_price?: Amount | null;
    compare_price?: Amount | null;
    membership_price?: Amount | null;
    food_type?: string | null;
    variant_group_information: { id: ServerId; title: string };
  } | null;
  children?: ServerCartItem[];
}

export interface CartCashback {
  usable_customer_cashback?: Amount;
  current_cashback?: Amount;
  can_earn_cashback?: Amount;
  /** Only set on the carts of orders. */
  used_cashback?: Amount;
}

interface CartRewardPoints {
  can_earn_reward_points?: { points?: Amount; value?: Amount };
}

/** Amounts that the server calculates for the guest's cart, and for the cart inside each order. */
export interface CartAmounts {
  net_total?: Amount | null;
  gross_total?: Amount | null;
  compare_price?: Amount | null;
  gst_amount?: Amount | null;
  delivery_charge?: Amount | null;
  delivery_charge_gst_amount?: Amount | null;
  extra_delivery_charge?: Amount | null;
  packaging_charge?: Amount | null;
  convenience_charge?: Amount | null;
  discount_amount?: Amount | null;
  outlet_customer_address_distance?: Amount | null;
  membership_discount?: Amount | null;
  membership_delivery_charge_discount?: Amount | null;
  membership_convenience_charge_discount?: Amount | null;
  membership_packaging_charge_discount?: Amount | null;
  cashback?: CartCashback | null;
}

export interface ServerCart extends CartAmounts {
  cart_id: number;
  token: string;
  device_id?: number | null;
  ordering_mode?: { id: number };
  cart_items?: ServerCartItem[] | null;
  offers?: OutletOffer[];
  minimum_amount_to_pay_online?: Amount | null;
  reward_points?: CartRewardPoints | null;
}

/** Dishes, add-ons and offers that the server rejected. A missing list counts as empty. */
export interface CartErrors {
  invalid_items_errors?: { translation?: TranslationMap }[];
  invalid_addon_errors?: { translation?: TranslationMap }[];
  invalid_offer_errors?: string[];
}

/** The charges that carts and orders have in common. */
export interface Charges {
  /** The amount to pay. */
  netTotal?: number;
  grossTotal?: number;
  sgst?: number;
  cgst?: number;
  deliveryCharge?: number;
  discountAmount?: number;
  packagingCharge?: number;
  convenienceCharge?: number;
  deliveryChargeAboveThreshold?: number;
  deliveryChargeBelowThreshold?: number;
  deliveryChargeThreshold?: number;
  totalChargesToShow?: number;
  cartExtraDeliveryCharge?: number;
  outletCustomerAddressDistance?: number;
  deliveryChargeGstAmount?: number;
  gstApplicable?: number;
  membership_delivery_charge_discount?: number;
  membership_convenience_charge_discount?: number;
  membership_packaging_charge_discount?: number;
}

/** The charges on the cart screen. Empty until the server has calculated them. */
export interface ChargesAndAmount extends Charges {
  grossTotalComparePrice?: number;
  rewardsPoints?: CartRewardPoints | null;
  cashback?: CartCashback;
  MinimumAmountToPayOnline?: number;
  membership_discount?: number;
}

/** The dish that a unit is removed from. Its prices are only used for analytics. */
export interface ItemToRemove extends Pick<AddToCartItem, 'id' | 'price' | 'amount' | 'translation'> {
  customizations?: AddToCartItem['customizations'] | CartItemEntry['customizations'];
  /** The dish that an offer pairs with this one. */
  children?: { id: ServerId };
}

export interface UnitToRemove {
  itemToRemove: ItemToRemove;
  /** Index of the customisation that the removed unit has. */
  customizationIndex?: number | null;
  childCustomizationIndex?: number | null;
}
