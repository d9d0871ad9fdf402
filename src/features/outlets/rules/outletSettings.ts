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
 * What an outlet changes in the application state. What it doesn't say stays as it is stored; without any settings the
 * tabs do, too.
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

/**
 * The ordering mode for an outlet with these tabs. The selected one is kept only where that is asked for and the
 * outlet has it.
 */
export const chooseOrderingMode = (
  tabs: OrderingModeTabs,
  {
    selected,
    isSelectedKept,
    wanted,
  }: { selected: OrderingModeKey; isSelectedKept: boolean; wanted?: OrderingModeKey | null },
): OrderingModeKey => {
  if (isSelectedKept && tabs[selected]) return selected;
  return wanted ?? Object.values(tabs)[0]?.internalName ?? DEFAULT_DELIVERY_MODE;
};
