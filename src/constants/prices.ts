import type { Amount } from './records/values';

export interface PriceRecord {
  price?: Amount | null;
  discounted_price?: Amount | null;
  /** A higher price, shown struck through. */
  compare_price?: Amount | null;
  membership_price?: Amount | null;
  userHasMembership?: boolean;
}

/** A price of 0 counts as missing. */
const readPrice = (value: Amount | null | undefined) => {
  const price = Number(value ?? 0);
  return Number.isFinite(price) && price !== 0 ? price : undefined;
};

const readPrices = (record: PriceRecord) => {
  const price = readPrice(record.price) ?? 0;
  return {
    price,
    discountedPrice: readPrice(record.discounted_price) ?? price,
    comparePrice: readPrice(record.compare_price) ?? price,
    /** `undefined` if the guest isn't a member, or if members pay the usual price. */
    memberPrice: record.userHasMembership ? readPrice(record.membership_price) : undefined,
  };
};

/** Members pay the membership price, even if the discounted price is lower. */
export const getPriceToPay = (record: PriceRecord) => {
  const { memberPrice, discountedPrice } = readPrices(record);
  return memberPrice ?? discountedPrice;
};

/** The price to show struck through. `undefined` if there is none. */
export const getPriceToLineThough = (record: PriceRecord) => {
  const { price, discountedPrice, comparePrice, memberPrice } = readPrices(record);
  if (memberPrice !== undefined && memberPrice !== price) return price;
  if (comparePrice > discountedPrice) return comparePrice;
  return discountedPrice < price ? price : undefined;
};

export const hasPriceToLineThough = (record: PriceRecord) => getPriceToLineThough(record) !== undefined;
