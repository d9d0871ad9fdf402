import type { ShellFields } from '@/store/slices/application/shellFields';
import type { UiModalsState } from '@/store/slices/uiModalsState';

const pause = 5 * 60_000;

/** A clock that was set back since the last check must not keep the app from asking. */
export const isCheckDue = (lastCheck: number | undefined, now: number) => {
  const passed = lastCheck === undefined ? 0 : now - lastCheck;
  return !(passed > 0 && passed < pause);
};

/** The update waits while one of these is open. The sign-up form is not among them: it waits for the update. */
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

/** "25% (3 MB/10 MB)" */
export const progressText = (percent: number, data: ShellFields['codePushDownloadedData']) => {
  const { receivedBytes, totalBytes } = data || {};
  return `${percent}% (${megabytes(receivedBytes)} MB/${megabytes(totalBytes)} MB)`;
};
