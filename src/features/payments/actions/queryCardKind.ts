import { isSilence } from '@/api/answers';
import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { CREDIT_CARD_METHOD, DEBIT_CARD_METHOD } from '@/constants/appConstants';
import type { AppThunk } from '@/store/thunk';
import { initiatePaytmTransaction } from './initiatePaytmTransaction';

interface Reply {
  bin_details?: { body?: { binDetail?: { paymentMode?: string }; errorMessage?: string } };
}

/** Empty if the guest has already seen an error, or if the server gave no reason for refusing. */
interface CardKind {
  kind?: string;
  /** Why the card can't be used, to be shown to the guest. */
  problem?: string;
}

/** Finds out whether a card is a debit or a credit card, because payments for the club have to say which. */
export const queryCardKind =
  (firstDigits: string): AppThunk<Promise<CardKind>> =>
  async (dispatch) => {
    // The gateway only answers within a transaction. Opening one charges nothing.
    const transactionId = await dispatch(initiatePaytmTransaction({ payment_method_id: null })).catch(() => undefined);
    if (!transactionId) return {};
    const result = await appPostRequest<Reply>(ApiEndpoints.fetch_paytm_bin_detail_for_club_membership(), {
      six_digit_bin: firstDigits,
      paytm_transaction_id: transactionId,
    });
    if (isSilence(result)) return { problem: 'Something went wrong while verifying the card. Please try again.' };
    if (!result.success) return { problem: result.msg || undefined };
    const { binDetail, errorMessage } = result.data.bin_details?.body ?? {};
    const kind = binDetail?.paymentMode;
    if (kind === DEBIT_CARD_METHOD || kind === CREDIT_CARD_METHOD) return { kind };
    return { problem: errorMessage ?? 'Unsupported card type.' };
  };
