/** The way to use cashback on the cart. */
export const ApplyCashbackView = () => null;
