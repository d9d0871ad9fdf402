import type { ItemCategory, ModeDetail, OrderingModeData, VariantGroupView } from './menu';
import type { AddonGroupView, VariantOptionView } from './menuViews';
import type { OutletOffer } from './offer';
import type { Amount, Flag, ServerId, TranslationMap } from './values';

/** One chosen add-on. Its names are in the language of the moment it was chosen. */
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
  /** Whether the guest was a club member when the prices were last checked. */
  userHasMembership?: boolean;
  secondary_category_id?: ServerId;
  food_type?: string | null;
  orderingModeData?: OrderingModeData;
  ordering_modes?: ModeDetail[];
  translation?: TranslationMap;
  variantGroupTranslation?: TranslationMap;
}

/** Money and count of one customisation. */
interface AddonInformation {
  /** Units bought; 0 when an offer added it free. */
  quantity: number;
  /** One unit, add-ons included. */
  total_price_with_addon: number;
  total_amount: number;
  amount_without_discount?: number;
  promotional_quantity?: number;
  cart_item_id?: ServerId | null;
  membership_price?: Amount | null;
  discounted_price?: number;
  /** The add-ons alone. */
  addonPrice?: number;
}

/** One way the item was customised: the chosen add-ons by add-on group id, beside the named members. */
export type CartItemCustomization = {
  [addonGroupId: number]: SelectedAddonChoice[];
  variant_information?: VariantInformation;
  addon_information?: AddonInformation;
  children?: CartItems;
  promotional_quantity?: number;
  cart_item_id?: ServerId | null;
  membership_price?: Amount | null;
};

/** All that is in the cart of one menu item. It goes to the server as it is. */
export interface CartItemEntry {
  title: string;
  /** One plain unit, without customisation. */
  price: number;
  membership_price: Amount | null;
  /** Plain units only; `total_quantity` counts the customised ones too, neither counts children. */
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
  cart_item_id?: ServerId | null;
  itemCustomisations?: true;
  promotional_quantity?: number;
  /** What an offer couples with the plain units. */
  children?: CartItems;
  customizations?: CartItemCustomization[];
  lastCustomizationIndex?: number;
  defaultAddonPrice?: number;
}

/** Keyed by a blank and the item id (" 123"): a bare number as key would lose the order of the lines. */
export type CartItems = { [key: string]: CartItemEntry };

/** All that the server must know to price the cart, beside its offers. Two equal ones have the same bill. */
export interface WantedCart {
  /** The server's copy; none before its first answer. */
  cartId: number | null;
  /** How many of each thing the guest chose. */
  units: { [thing: string]: number };
  outletId?: number;
  modeId?: number | null;
  /** Where guests order at tables: theirs. */
  table?: { id: string | null; sessionId: ServerId | null };
  /** None while the outlet is not known to deliver there. */
  addressId?: number | null;
  usesCashback: boolean;
  guestId?: ServerId;
  isMember: boolean;
  /** For the kitchen. It changes no price. */
  note: string;
}

/** What the menu's controls and the customisation sheets hand to the cart. */
export interface AddToCartItem {
  id: ServerId;
  /** None: the title in the guest's language. */
  title?: string;
  /** The unit price this guest pays. */
  price: number;
  /** The same for a customised unit, add-ons included. */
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
  /** Where a removed line goes back to. */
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
  /** Units that an offer gives free on this line. */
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
  /** On the cart of an order. */
  used_cashback?: Amount;
}

interface CartRewardPoints {
  can_earn_reward_points?: { points?: Amount; value?: Amount };
}

/** The sums that the server works out for a cart, also for that of an order. */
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

/** Lines and offers that the server did not take. A missing list counts as empty. */
export interface CartErrors {
  invalid_items_errors?: { translation?: TranslationMap }[];
  invalid_addon_errors?: { translation?: TranslationMap }[];
  invalid_offer_errors?: string[];
}

/** What the bills of carts and orders share. */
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

/** The bill as the cart screen draws it; empty until the server has answered once. */
export interface ChargesAndAmount extends Charges {
  grossTotalComparePrice?: number;
  rewardsPoints?: CartRewardPoints | null;
  cashback?: CartCashback;
  MinimumAmountToPayOnline?: number;
  membership_discount?: number;
}

/** Names units in the cart. Which customisation is meant says the index; the amounts are for the analytics. */
export interface ItemToRemove extends Pick<AddToCartItem, 'id' | 'price' | 'amount' | 'translation'> {
  customizations?: AddToCartItem['customizations'] | CartItemEntry['customizations'];
  /** What an offer couples with the unit. */
  children?: { id: ServerId };
}

export interface UnitToRemove {
  itemToRemove: ItemToRemove;
  customizationIndex?: number | null;
  childCustomizationIndex?: number | null;
}
