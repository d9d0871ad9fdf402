/** What every order costs beside its dishes, and beside the delivery charges in the settings of each outlet. */
export const charges = {
  /** For orders that leave the restaurant. */
  convenience: 5,
  /** From so many kilometres on, the rider's longer way is charged for. */
  longWay: { from: 4, charge: 15 },
  /** What comes to less is ordered without paying online. */
  minimumToPayOnline: 1,
  /** Which part of each charge club members are spared: 1 is all of it. */
  sparedForMembers: { convenience: 1, packaging: 1, delivery: 0 },
};

export type Charges = typeof charges;
