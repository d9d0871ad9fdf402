/** How much cashback the order will bring. */
export const CashbackEarnBanner = () => null;
