/** How a payment went, as far as an answer tells. "unclear": whoever was asked won't say more. */
export type Outcome = 'paid' | 'refused' | 'pending' | 'unclear' | 'silence';
