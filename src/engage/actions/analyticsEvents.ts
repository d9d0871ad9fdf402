import type { AddToCartItem } from '@/constants/records/cart';
import type { OrderFeedback, OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import type { CartState } from '@/store/slices/cartState';
import type { CategoriesState } from '@/store/slices/categoriesState';
import {
  createCartItemsArray,
  getCartTotal,
  getTotalCartItemQuantity,
  titleInEventLanguage,
} from '../rules/cartFigures';
import { type AnalyticsEvent, logAnalyticsEvent } from './analytics';

type Cart = Pick<CartState, 'cartItems' | 'cartUUID'>;

interface EventSetting {
  currencyCode: string;
  eventLanguageId?: number;
}

/** Creates a function that reports an event. Skips events with incomplete data, so that callers needn't check it. */
const eventLogger =
  <Input>(describe: (input: Input) => AnalyticsEvent) =>
  async (input: Input) => {
    try {
      await logAnalyticsEvent(describe(input));
    } catch {
      // The data is incomplete.
    }
  };

type CartEvent = Cart & EventSetting & { userHasMembership?: boolean };

export const logPaymentInitiatedEvent = eventLogger((cart: CartEvent) => ({
  eventName: 'EVENT_NAME_INITIATED_CHECKOUT',
  googleAnalyticsParams: {
    items: createCartItemsArray(cart),
    amount: getCartTotal(cart.cartItems),
    cartUUID: cart.cartUUID,
    totalCartItems: getTotalCartItemQuantity(cart.cartItems),
    fb_currency: cart.currencyCode,
  },
  facebookAnalyticsParams: {
    CONTENT_TYPE: 'paymentInitiated',
    fb_currency: cart.currencyCode,
    NUM_ITEMS: getTotalCartItemQuantity(cart.cartItems),
  },
}));

export const logViewCartEvent = eventLogger((cart: CartEvent) => ({
  eventName: 'EVENT_NAME_VIEW_CART',
  googleAnalyticsParams: {
    fb_currency: cart.currencyCode,
    items: createCartItemsArray(cart),
    value: getCartTotal(cart.cartItems),
    cartUUID: cart.cartUUID,
  },
  facebookAnalyticsParams: { CONTENT_ID: cart.cartUUID ?? '', fb_currency: cart.currencyCode },
}));

interface ItemEvent extends EventSetting {
  /** The price is for one unit, including its add-ons. */
  item: Pick<AddToCartItem, 'id' | 'price' | 'translation'>;
  /** The cart before the change. */
  cartState: Cart;
}

const itemEvent = ({ item, cartState, currencyCode, eventLanguageId }: ItemEvent, addedUnits: 1 | -1) => ({
  googleAnalyticsParams: {
    fb_currency: currencyCode,
    items: [
      { item_id: item.id, item_name: titleInEventLanguage(item.translation, eventLanguageId) ?? '', value: item.price },
    ],
    amount: getCartTotal(cartState.cartItems) + addedUnits * Number(item.price),
    cartUUID: cartState.cartUUID ?? '',
  },
  facebookAnalyticsParams: { CONTENT_ID: item.id, fb_currency: currencyCode },
  valueToSum: Number(item.price),
});

export const logAddCartItemEvent = eventLogger((added: ItemEvent) => ({
  eventName: 'EVENT_NAME_ADDED_TO_CART',
  ...itemEvent(added, 1),
}));

export const logRemoveCartItemEvent = eventLogger((removed: ItemEvent) => ({
  eventName: 'EVENT_NAME_REMOVE_FROM_CART',
  ...itemEvent(removed, -1),
}));

interface PaymentInfo {
  success: boolean;
  payment_type: string;
  cartState: Cart;
}

export const logPaymentInfoEvent = eventLogger(({ success, payment_type, cartState }: PaymentInfo) => ({
  eventName: 'EVENT_NAME_ADDED_PAYMENT_INFO',
  googleAnalyticsParams: { success, payment_type, value: getCartTotal(cartState.cartItems) },
  // Facebook doesn't accept booleans.
  facebookAnalyticsParams: { SUCCESS: Number(success) },
}));

type ViewedCategory = Pick<CategoriesState, 'categoryDetails' | 'categoryItems' | 'subCategoryItems'>;

export const logContentViewedEvent = eventLogger((viewed: ViewedCategory & EventSetting) => {
  const name = titleInEventLanguage(viewed.categoryDetails?.translation, viewed.eventLanguageId) ?? '';
  const { categoryItems, subCategoryItems } = viewed;
  const ids =
    subCategoryItems.length > 0
      ? subCategoryItems.map(({ category_id }) => category_id)
      : categoryItems.map(({ id }) => id);
  return {
    eventName: 'EVENT_NAME_VIEWED_CONTENT',
    googleAnalyticsParams: { item_list_id: viewed.categoryDetails?.category_id ?? '', item_list_name: name },
    facebookAnalyticsParams: {
      CONTENT_TYPE: 'product_group',
      fb_currency: viewed.currencyCode,
      content_category: name,
      content_name: name,
      content_ids: JSON.stringify(ids),
    },
  };
});

type PurchasedOrder = Pick<OrderRecord, 'net_total' | 'cart' | 'order_id' | 'order_label'>;

export const logPurchaseEvent = eventLogger((order: PurchasedOrder & EventSetting) => {
  const lines = order.cart?.cart_items;
  // `eventLogger` catches this and skips the event.
  if (!lines) throw new Error('An order without lines');
  const purchase = {
    items: lines.map(({ item_id, translation, title, price, quantity }) => ({
      item_id,
      item_name: titleInEventLanguage(translation, order.eventLanguageId) ?? title,
      value: price ?? 0,
      qty: quantity,
    })),
    value: order.net_total,
    orderId: order.order_id,
    orderLabel: order.order_label,
    currency: order.currencyCode,
  };
  return {
    eventName: 'EVENT_NAME_PURCHASED',
    googleAnalyticsParams: purchase,
    facebookAnalyticsParams: {
      CONTENT_TYPE: 'product_group',
      fb_currency: order.currencyCode,
      CONTENT: JSON.stringify(purchase),
      NUM_ITEMS: lines.length,
    },
    valueToSum: Number(order.net_total),
  };
});

export const logOrderRateEvent = eventLogger((rating: OrderFeedback & { order_id: ServerId }) => {
  const { star, comment, delivery_comment, delivery_star, order_id: orderId } = rating;
  const rate = { star, comment, delivery_comment, delivery_star, orderId };
  return {
    eventName: 'EVENT_NAME_ORDER_RATE',
    googleAnalyticsParams: rate,
    facebookAnalyticsParams: { CONTENT_TYPE: 'orderRated', CONTENT: JSON.stringify(rate) },
  };
});
