import { roundToCents } from '../../src/constants/readNumber.ts';
import type {
  RewardPointsLogEntry,
  RewardsStatement,
  UserRewardPointsData,
} from '../../src/constants/records/customer.ts';
import { sum } from '../money.ts';
import type { GuestAccount, WorldState } from '../state.ts';

/** One change to a guest's cashback. Expiry isn't stored as a change, because `ledgerOf` calculates it. */
export interface PointsMove {
  type: 'signup' | 'earned' | 'redeemed' | 'returned';
  points: number;
  /** Milliseconds since 1970. */
  at: number;
  order_label?: string;
  /** The code of the restaurant bill that earned the cashback. */
  verification_code?: string;
}

/** One amount of cashback that the guest has received, and how much of it is left. */
interface Credit {
  move: PointsMove;
  left: number;
  /** `Infinity` if cashback doesn't expire. */
  expiresAt: number;
}

interface LedgerLine extends RewardPointsLogEntry {
  day: string;
}

const dayLength = 86_400_000;
/** The date in the restaurant's time zone, which is five and a half hours ahead of UTC. */
const dayOf = (time: number) => new Date(time + 5.5 * 3_600_000).toISOString().slice(0, 10);

/** Takes the oldest credits first. */
const spend = (credits: Credit[], points: number) => {
  let unpaid = points;
  for (const credit of credits) {
    const spent = Math.min(credit.left, unpaid);
    credit.left -= spent;
    unpaid -= spent;
  }
};

/** Replays all changes in order. The oldest cashback is spent first, and the rest expires when its time is up. */
const ledgerOf = ({ restaurant }: WorldState, { points }: GuestAccount) => {
  const lifetime = (restaurant.reward_point_expiration_duration ?? Infinity) * dayLength;
  const credits: Credit[] = [];
  const lines: LedgerLine[] = [];
  let balance = 0;

  const addLine = (type: string, move: PointsMove, amount: number, time: number) => {
    const canExpire = Number.isFinite(lifetime) && type !== 'redeemed';
    lines.push({
      day: dayOf(time),
      type,
      points: roundToCents(amount),
      balance: roundToCents(balance),
      created_at: new Date(move.at).toISOString(),
      expiration_date: canExpire ? dayOf(move.at + lifetime) : null,
      verification_code: move.verification_code ?? null,
      order_label: move.order_label ?? null,
    });
  };
  const expireCredits = (until: number) => {
    for (const credit of credits.filter(({ left, expiresAt }) => left > 0 && expiresAt <= until)) {
      balance -= credit.left;
      addLine('expired', credit.move, credit.left, credit.expiresAt);
      credit.left = 0;
    }
  };

  for (const move of points.toSorted((one, other) => one.at - other.at)) {
    expireCredits(move.at);
    if (move.type === 'redeemed') {
      spend(credits, move.points);
      balance -= move.points;
    } else {
      credits.push({ move, left: move.points, expiresAt: move.at + lifetime });
      balance += move.points;
    }
    addLine(move.type, move, move.points, move.at);
  }
  expireCredits(Date.now());
  return { balance: roundToCents(balance), lines, credits: credits.filter(({ left }) => left > 0) };
};

export const balanceOf = (state: WorldState, account: GuestAccount) => ledgerOf(state, account).balance;

/** The balance, and the part of it that expires next. */
export const pointsInfoOf = (state: WorldState, account: GuestAccount): UserRewardPointsData => {
  const { balance, credits } = ledgerOf(state, account);
  const expiring = credits.filter(({ expiresAt }) => Number.isFinite(expiresAt));
  const nextDay = expiring[0] && dayOf(expiring[0].expiresAt);
  const expiringNext = expiring.filter(({ expiresAt }) => dayOf(expiresAt) === nextDay);
  return {
    customer_total_reward_point: balance,
    expiration_points: sum(expiringNext.map(({ left }) => left)),
    closest_expiration_date: nextDay ?? null,
  };
};

/** The changes to the guest's points, by day. Includes `start` and `end`, which are dates such as "2025-12-31". */
export const statementOf = (state: WorldState, account: GuestAccount, start: string, end: string): RewardsStatement => {
  const statement: RewardsStatement = {};
  for (const { day, ...entry } of ledgerOf(state, account).lines)
    if (day >= start && day <= end) (statement[day] ??= []).push(entry);
  return statement;
};

type Reason = Pick<PointsMove, 'order_label' | 'verification_code'>;

export const movePoints = (account: GuestAccount, type: PointsMove['type'], points: number, reason: Reason = {}) => {
  if (points > 0) account.points.push({ type, points: roundToCents(points), at: Date.now(), ...reason });
};
