import { toCents } from '../../src/constants/readNumber.ts';
import type {
  RewardPointsLogEntry,
  RewardsStatement,
  UserRewardPointsData,
} from '../../src/constants/records/customer.ts';
import { sum } from '../money.ts';
import type { GuestAccount, WorldState } from '../state.ts';

/** Cashback that came or went. What has run out is worked out from these. */
export interface PointsMove {
  type: 'signup' | 'earned' | 'redeemed' | 'returned';
  points: number;
  /** Milliseconds since 1970. */
  at: number;
  order_label?: string;
  /** Of a bill that was paid at the restaurant. */
  verification_code?: string;
}

interface Lot {
  move: PointsMove;
  left: number;
  runsOutAt: number;
}

interface LogLine extends RewardPointsLogEntry {
  day: string;
}

const dayLength = 86_400_000;
/** The restaurant's clock is five and a half hours ahead. */
const dayOf = (time: number) => new Date(time + 5.5 * 3_600_000).toISOString().slice(0, 10);

/** Goes through all moves in their order: the oldest cashback is spent first, and ends after its days. */
const accountOf = ({ restaurant }: WorldState, { points }: GuestAccount, now = Date.now()) => {
  const lifetime = (restaurant.reward_point_expiration_duration ?? Infinity) * dayLength;
  const lots: Lot[] = [];
  const log: LogLine[] = [];
  let balance = 0;

  const write = (type: string, { at, order_label, verification_code }: PointsMove, amount: number, time = at) => {
    const end = Number.isFinite(lifetime) && type !== 'redeemed' ? dayOf(at + lifetime) : null;
    log.push({
      day: dayOf(time),
      type,
      points: toCents(amount),
      balance: toCents(balance),
      created_at: new Date(at).toISOString(),
      expiration_date: end,
      verification_code: verification_code ?? null,
      order_label: order_label ?? null,
    });
  };
  const endLots = (until: number) => {
    for (const lot of lots.filter(({ left, runsOutAt }) => left > 0 && runsOutAt <= until)) {
      balance -= lot.left;
      write('expired', lot.move, lot.left, lot.runsOutAt);
      lot.left = 0;
    }
  };

  for (const move of points.toSorted((one, other) => one.at - other.at)) {
    endLots(move.at);
    if (move.type !== 'redeemed') {
      lots.push({ move, left: move.points, runsOutAt: move.at + lifetime });
      balance += move.points;
    } else {
      let rest = move.points;
      for (const lot of lots) {
        const spent = Math.min(lot.left, rest);
        lot.left -= spent;
        rest -= spent;
      }
      balance -= move.points;
    }
    write(move.type, move, move.points);
  }
  endLots(now);
  return { balance: toCents(balance), log, lots: lots.filter(({ left }) => left > 0) };
};

export const balanceOf = (state: WorldState, account: GuestAccount) => accountOf(state, account).balance;

/** The balance, and what of it ends next. */
export const pointsInfoOf = (state: WorldState, account: GuestAccount): UserRewardPointsData => {
  const { balance, lots } = accountOf(state, account);
  const [next] = lots.filter(({ runsOutAt }) => Number.isFinite(runsOutAt));
  const day = next && dayOf(next.runsOutAt);
  const ending = lots.filter(({ runsOutAt }) => Number.isFinite(runsOutAt) && dayOf(runsOutAt) === day);
  return {
    customer_total_reward_point: balance,
    expiration_points: sum(ending.map(({ left }) => left)),
    closest_expiration_date: day ?? null,
  };
};

/** What came and went from one day to another, both "YYYY-MM-DD" and included. */
export const statementOf = (state: WorldState, account: GuestAccount, start: string, end: string): RewardsStatement => {
  const statement: RewardsStatement = {};
  for (const { day, ...entry } of accountOf(state, account).log)
    if (day >= start && day <= end) (statement[day] ??= []).push(entry);
  return statement;
};

type Reason = Pick<PointsMove, 'order_label' | 'verification_code'>;

export const movePoints = (account: GuestAccount, type: PointsMove['type'], points: number, reason: Reason = {}) => {
  if (points > 0) account.points.push({ type, points: toCents(points), at: Date.now(), ...reason });
};
