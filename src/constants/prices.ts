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
    discounted: readPrice(record.discounted_price) ?? price,
    compared: readPrice(record.compare_price) ?? price,
    member: record.userHasMembership ? readPrice(record.membership_price) : undefined,
  };
};

/** Members pay the membership price, even if the discounted price is lower. */
export const getPriceToPay = (record: PriceRecord) => {
  const { member, discounted } = readPrices(record);
  return member ?? discounted;
};

export const getPriceToLineThough = (record: PriceRecord) => {
  const { price, discounted, compared, member } = readPrices(record);
  if (member !== undefined && member !== price) return price;
  if (compared > discounted) return compared;
  return discounted < price ? price : undefined;
};

export const hasPriceToLineThough = (record: PriceRecord) => getPriceToLineThough(record) !== undefined;
