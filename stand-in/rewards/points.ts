import { roundToCents } from '../../src/constants/readNumber.ts';
import type {
  RewardPointsLogEntry,
  RewardsStatement,
  UserRewardPointsData,
} from '../../src/constants/records/customer.ts';
import { sum } from '../money.ts';
import type { GuestAccount, WorldState } from '../state.ts';

/** One change to a guest's cashback. Expired cashback isn't stored, but calculated from these. */
export interface PointsMove {
  type: 'signup' | 'earned' | 'redeemed' | 'returned';
  points: number;
  /** Milliseconds since 1970. */
  at: number;
  order_label?: string;
  /** The code of the restaurant bill that earned the cashback. */
  verification_code?: string;
}

interface Lot {
  move: PointsMove;
  left: number;
  expiresAt: number;
}

interface LogLine extends RewardPointsLogEntry {
  day: string;
}

const dayLength = 86_400_000;
/** The date in the restaurant's time zone, which is five and a half hours ahead of UTC. */
const dayOf = (time: number) => new Date(time + 5.5 * 3_600_000).toISOString().slice(0, 10);

/** Replays all changes in order. The oldest cashback is spent first, and the rest expires when its time is up. */
const ledgerOf = ({ restaurant }: WorldState, { points }: GuestAccount, now = Date.now()) => {
  const lifetime = (restaurant.reward_point_expiration_duration ?? Infinity) * dayLength;
  const lots: Lot[] = [];
  const log: LogLine[] = [];
  let balance = 0;

  const write = (type: string, { at, order_label, verification_code }: PointsMove, amount: number, time = at) => {
    const end = Number.isFinite(lifetime) && type !== 'redeemed' ? dayOf(at + lifetime) : null;
    log.push({
      day: dayOf(time),
      type,
      points: roundToCents(amount),
      balance: roundToCents(balance),
      created_at: new Date(at).toISOString(),
      expiration_date: end,
      verification_code: verification_code ?? null,
      order_label: order_label ?? null,
    });
  };
  const expireLots = (until: number) => {
    for (const lot of lots.filter(({ left, expiresAt }) => left > 0 && expiresAt <= until)) {
      balance -= lot.left;
      write('expired', lot.move, lot.left, lot.expiresAt);
      lot.left = 0;
    }
  };

  for (const move of points.toSorted((one, other) => one.at - other.at)) {
    expireLots(move.at);
    if (move.type !== 'redeemed') {
      lots.push({ move, left: move.points, expiresAt: move.at + lifetime });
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
  expireLots(now);
  return { balance: roundToCents(balance), log, lots: lots.filter(({ left }) => left > 0) };
};

export const balanceOf = (state: WorldState, account: GuestAccount) => ledgerOf(state, account).balance;

/** The balance, and the part of it that expires next. */
export const pointsInfoOf = (state: WorldState, account: GuestAccount): UserRewardPointsData => {
  const { balance, lots } = ledgerOf(state, account);
  const [next] = lots.filter(({ expiresAt }) => Number.isFinite(expiresAt));
  const day = next && dayOf(next.expiresAt);
  const ending = lots.filter(({ expiresAt }) => Number.isFinite(expiresAt) && dayOf(expiresAt) === day);
  return {
    customer_total_reward_point: balance,
    expiration_points: sum(ending.map(({ left }) => left)),
    closest_expiration_date: day ?? null,
  };
};

/** All changes from `start` to `end`, by day. Both dates are included, and look like "2025-12-31". */
export const statementOf = (state: WorldState, account: GuestAccount, start: string, end: string): RewardsStatement => {
  const statement: RewardsStatement = {};
  for (const { day, ...entry } of ledgerOf(state, account).log)
    if (day >= start && day <= end) (statement[day] ??= []).push(entry);
  return statement;
};

type Reason = Pick<PointsMove, 'order_label' | 'verification_code'>;

export const movePoints = (account: GuestAccount, type: PointsMove['type'], points: number, reason: Reason = {}) => {
  if (points > 0) account.points.push({ type, points: roundToCents(points), at: Date.now(), ...reason });
};
