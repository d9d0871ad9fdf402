import type { OrderRecord } from '@/constants/records/order';
import { isSameId } from '@/constants/serverValues';
import { selectCurrencySymbol, selectOutletList } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

type OrderOutlet = Pick<OrderRecord, 'outlet_id' | 'outlet' | 'outlet_settings'>;

/** An order keeps the currency of its outlet, even if the guest has selected another outlet since. */
export const currencyOf =
  ({ outlet_id, outlet, outlet_settings }: OrderOutlet) =>
  (state: RootState) => {
    const known = selectOutletList(state).find((each) => isSameId(each.outlet_id, outlet_id));
    const symbols = [outlet_settings, outlet?.settings, known?.settings].map((settings) => settings?.currency_symbol);
    return symbols.find(Boolean) ?? selectCurrencySymbol(state);
  };
