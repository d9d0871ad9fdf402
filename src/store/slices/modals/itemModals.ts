import type { AddToCartItem, CartItemEntry } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { Changes } from '../reducerOf';

/** Identifies a line on the cart screen by its dish and customisation. `child…` is the second dish of a pair. */
export interface CartLinePath {
  itemId: string;
  customizationIndex?: number;
  childId?: string;
  childCustomizationIndex?: number;
  /** True for the second dish of a pair from an offer. */
  isChildItem?: boolean;
  /** True for a line that is free because of an offer. */
  isPromotionalUpdate?: boolean;
}

/**
 * A dish in a line of the cart screen. `item_id` is the cart key of this dish. If the line is a pair, `itemId` is the
 * key of its first dish.
 */
export type CartLine = CartItemEntry & CartLinePath & { item_id: string };

/**
 * A dish with the price that this guest pays. The other fields are only set if the guest is editing a line of the cart.
 */
export type ItemToCustomise = MenuItemView &
  Partial<CartLinePath> & { isCartItemUpdate?: boolean; cartItem?: CartLine; promotional_quantity?: number };

/** A dish with the price that this guest pays, and the customisations that they have selected. */
export type PricedItem = MenuItemView & Pick<AddToCartItem, 'amount' | 'amount_without_discount' | 'customizations'>;

/** Modals for customising a dish, and for pairing two dishes for an offer. */
export interface ItemModals {
  isShowCustomizationModal: boolean;
  isShowIncrementCustomizationModal: boolean;
  isShowDecrementCustomizationModal: boolean;
  /** The dish on the open sheet. All three customisation sheets use this. */
  selectedCutomizationItem?: ItemToCustomise | null;
  isCartItemUpdate: boolean;

  isVisibleCoupledOfferModal: boolean;
  coupledOfferItems: { coupled_item1: PricedItem; coupled_item2?: PricedItem } | null;
  isBogoOfferApliedInCoupledModal: boolean;
  isShowAddedWithAnimation: boolean;
}

interface ItemSheet {
  isVisible: boolean;
  selectedItem?: ItemToCustomise | null;
}

export interface ItemModalPayloads {
  TOGGLE_CUSTOMIZATION_MODAL: ItemSheet & { isCartItemUpdate?: boolean };
  TOGGLE_INCREMENT_CUSTOMIZATION_MODAL: ItemSheet;
  TOGGLE_DECREMENT_CUSTOMIZATION_MODAL: ItemSheet;
  SET_COUPLED_OFFER_ITEMS: ItemModals['coupledOfferItems'];
  TOGGLE_COUPLED_OFFER_MODAL: boolean;
  IS_BOGO_OFFER_APPLID_IN_COUPLED_MODAL: boolean;
  SET_SHOW_ADDED_WITH_ANIMATION: boolean;
}

export const itemModals: ItemModals = {
  isShowCustomizationModal: false,
  isShowIncrementCustomizationModal: false,
  isShowDecrementCustomizationModal: false,
  selectedCutomizationItem: null,
  isCartItemUpdate: false,

  isVisibleCoupledOfferModal: false,
  coupledOfferItems: null,
  isBogoOfferApliedInCoupledModal: false,
  isShowAddedWithAnimation: false,
};

export const itemModalChanges: Changes<ItemModals, ItemModalPayloads> = {
  TOGGLE_CUSTOMIZATION_MODAL: (_, { isVisible, selectedItem, isCartItemUpdate = false }) => ({
    isShowCustomizationModal: isVisible,
    selectedCutomizationItem: selectedItem,
    isCartItemUpdate,
    isShowIncrementCustomizationModal: false,
  }),
  TOGGLE_INCREMENT_CUSTOMIZATION_MODAL: (_, { isVisible, selectedItem }) => ({
    isShowIncrementCustomizationModal: isVisible,
    selectedCutomizationItem: selectedItem,
  }),
  TOGGLE_DECREMENT_CUSTOMIZATION_MODAL: (_, { isVisible, selectedItem }) => ({
    isShowDecrementCustomizationModal: isVisible,
    selectedCutomizationItem: selectedItem,
  }),
  SET_COUPLED_OFFER_ITEMS: (_, coupledOfferItems) => ({ coupledOfferItems }),
  TOGGLE_COUPLED_OFFER_MODAL: (_, isVisibleCoupledOfferModal) => ({ isVisibleCoupledOfferModal }),
  IS_BOGO_OFFER_APPLID_IN_COUPLED_MODAL: (_, isApplied) => ({ isBogoOfferApliedInCoupledModal: isApplied }),
  SET_SHOW_ADDED_WITH_ANIMATION: (_, isShowAddedWithAnimation) => ({ isShowAddedWithAnimation }),
};
