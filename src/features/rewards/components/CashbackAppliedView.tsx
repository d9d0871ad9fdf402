/** The cashback used on the cart, with its way to remove it. */
export const CashbackAppliedView = () => null;
