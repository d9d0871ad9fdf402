import { sortBy } from 'es-toolkit/array/sortBy';
import { DEFAULT_DELIVERY_MODE } from '@/constants/appConstants';
import type { OrderingModeKey, OrderingModeTabs, Outlet, OutletSettingsPayload } from '@/constants/records/outlet';
import type { Label } from '@/shell/label';
import { getDeliveryOptionsTabsAsObject } from './getDeliveryOptionsTabsAsObject';

interface Stored {
  selectedOutLet: Outlet | null;
  currencySymbol: string;
  currencyCode: string;
  fassaiLicenseNo: string | null;
}

/**
 * Returns what an outlet changes in the application state. If the outlet omits its settings, currency or licence, the
 * stored ones are used. Without any settings, the tabs stay unchanged.
 */
export const getOutletSettingsPayload = (outlet: Outlet, stored: Stored, label: Label): OutletSettingsPayload => {
  const settings = outlet.settings ?? stored.selectedOutLet?.settings;
  return {
    outletTimingSlots: outlet.timeslots ?? [],
    currencySymbol: settings?.currency_symbol ?? stored.currencySymbol,
    currencyCode: settings?.currency_code ?? stored.currencyCode,
    fassaiLicenseNo: outlet.licence ? (outlet.licence.licence ?? null) : stored.fassaiLicenseNo,
    billPaymentOffers: outlet.bill_payment_offers ?? [],
    billPaymentConvenienceCharge: settings?.bill_payment_convenience_charge,
    billPaymentConvenienceChargeType: settings?.bill_payment_convenience_charge_type,
    isBillPaymentEnabled: settings?.is_bill_payment_enabled,
    categoryListDisplaySettings: outlet.category_list_display_settings ?? [],
    showTableSelection: outlet.show_table_selection,
    outletScreenDisplayConfiguration: sortBy(outlet.outlet_screen_display_configurations ?? [], ['display_rank']),
    isEnableOfferSuggestion: settings?.show_offer_suggestion,
    isEnableBestSellingCategorySuggestion: settings?.show_best_selling_category,
    ...(settings && {
      activeOrderingModesAsKeyValues: getDeliveryOptionsTabsAsObject({
        outlet,
        isAddDineIn: Boolean(settings.is_bill_payment_enabled),
        label,
      }),
    }),
  };
};

/** Returns the selected mode if it should be kept and the outlet offers it. Otherwise returns the outlet's first one. */
export const chooseOrderingMode = (
  tabs: OrderingModeTabs,
  { selected, isSelectedKept }: { selected: OrderingModeKey; isSelectedKept: boolean },
): OrderingModeKey => {
  if (isSelectedKept && tabs[selected]) return selected;
  return Object.values(tabs)[0]?.internalName ?? DEFAULT_DELIVERY_MODE;
};
