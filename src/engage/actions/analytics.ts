import { newestRun } from '@/api/newestRun';
import { getUserCountryName } from '@/constants/countries';
import type { CustomerRecord } from '@/constants/records/customer';
import { analytics } from '@/platform/analytics';
import type { EventParams } from '@/platform/analytics.types';
import { consent } from '@/platform/consent';
import { social } from '@/platform/social';
import type { SocialParams } from '@/platform/social.types';

/** The name of each event at Google and at Facebook, in this order. */
const eventNames = {
  EVENT_NAME_COMPLETED_REGISTRATION: ['sign_up', 'fb_registration_complete'],
  EVENT_NAME_ACTIVATED_APP: ['app_activated', 'fb_mobile_activate_app'],
  EVENT_NAME_ADDED_PAYMENT_INFO: ['add_payment_info', 'fb_mobile_add_payment_info'],
  EVENT_NAME_VIEW_CART: ['view_cart', 'fb_view_cart'],
  EVENT_NAME_ADDED_TO_CART: ['add_to_cart', 'fb_mobile_add_to_cart'],
  EVENT_NAME_REMOVE_FROM_CART: ['remove_from_cart', 'fb_mobile_remove_from_cart'],
  EVENT_NAME_INITIATED_CHECKOUT: ['begin_checkout', 'fb_mobile_initiated_checkout'],
  EVENT_NAME_PURCHASED: ['purchase', 'fb_mobile_purchase'],
  EVENT_NAME_ORDER_RATE: ['order_rate', 'fb_order_rate'],
  EVENT_NAME_VIEWED_CONTENT: ['view_item_list', 'fb_mobile_content_view'],
  EVENT_NAME_SEARCHED: ['search', 'fb_mobile_search'],
  EVENT_NAME_VIEW_LOYALTY: ['view_loyalty', 'fb_view_loyalty'],
  EVENT_NAME_VIEW_OFFERS: ['view_offers', 'fb_view_offers'],
} as const;

export interface AnalyticsEvent {
  eventName: keyof typeof eventNames;
  googleAnalyticsParams?: EventParams;
  facebookAnalyticsParams?: SocialParams;
  /** An amount that Facebook adds up. */
  valueToSum?: number;
}

/** Reports an event to Google and Facebook. Never rejects. */
export const logAnalyticsEvent = async (event: AnalyticsEvent) => {
  try {
    const [googleName, facebookName] = eventNames[event.eventName];
    social.logEvent(facebookName, event.facebookAnalyticsParams, event.valueToSum || undefined);
    await analytics.logEvent(googleName, event.googleAnalyticsParams);
  } catch {
    // Failed analytics must not affect the guest.
  }
};

const startRun = newestRun();

/**
 * Tells Facebook who is logged in, as soon as the guest has agreed to tracking. Always sends every field, because on
 * Android the library would keep omitted ones from the previous guest.
 */
export const logUserDataForFbAnalytics = async (user: CustomerRecord | null | undefined) => {
  const isNewest = startRun();
  const country = getUserCountryName({ countryCallingCode: user?.country_code }) ?? '';
  const [firstName = '', lastName = ''] = user?.name?.split(' ') ?? [];
  await consent.whenGiven();
  if (!isNewest()) return;
  try {
    social.setUser({ phone: user?.mobile_number ?? '', country, firstName, lastName });
  } catch {
    // Failed analytics must not affect the guest.
  }
};
