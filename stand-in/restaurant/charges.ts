/** Charges that are the same at every outlet. Each outlet's settings contain its delivery charges. */
export const charges = {
  /** For delivery and takeaway. */
  convenience: 5,
  /** An extra `charge` for deliveries over a distance of at least `from` kilometres. */
  longWay: { from: 4, charge: 15 },
  /** Carts below this total can be ordered without a payment. */
  minimumToPayOnline: 1,
  /** How much of each charge club members save, from 0 (nothing) to 1 (all of it). */
  savedByMembers: { convenience: 1, packaging: 1, delivery: 0 },
};

export type Charges = typeof charges;
