import type { ShellFields } from '@/store/slices/application/shellFields';
import type { UiModalsState } from '@/store/slices/uiModalsState';

const checkInterval = 5 * 60_000;

/** Also returns true if the clock was set back since the last check, which would otherwise delay the next one. */
export const isCheckDue = (lastCheck: number | undefined, now: number) => {
  const isRecent = lastCheck !== undefined && lastCheck < now && now < lastCheck + checkInterval;
  return !isRecent;
};

/** The update sheet waits until these are closed. The sign-up form isn't listed, because it waits for the sheet. */
const earlierModals = [
  'isVisibleDeliveryAddressListModal',
  'isShowLoginModal',
  'isShowAddressSelectionModal',
  'isShowOutletSelectionModal',
  'isShowOutletCitySelectionModal',
  'isShowOrderRateModal',
  'isShowCustomizationModal',
  'isShowIncrementCustomizationModal',
  'isShowDecrementCustomizationModal',
  'isShowPaytmLoginModal',
  'isShowCartUpdateModal',
  'isShowPaymentWebViewModal',
  'isShowTransactionFailedModal',
  'isShowCartChargesModal',
  'isShowOfferDescriptionModal',
  'isVisibleCoupledOfferModal',
] as const satisfies readonly (keyof UiModalsState)[];

export const isUpdateSheetShown = (modals: UiModalsState) =>
  modals.isVisibleAppUpdateModal && !earlierModals.some((name) => modals[name]);

const megabytes = (bytes = 0) => Math.round(bytes / 1_048_576);

/** Returns a string like "25% (3 MB/10 MB)". */
export const progressText = (percent: number, data: ShellFields['codePushDownloadedData']) => {
  const { receivedBytes, totalBytes } = data || {};
  return `${percent}% (${megabytes(receivedBytes)} MB/${megabytes(totalBytes)} MB)`;
};
