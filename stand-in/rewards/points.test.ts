import assert from 'node:assert/strict';
import { test } from 'node:test';
import { everydayState } from '../state.ts';
import { balanceOf, pointsInfoOf, type PointsMove, statementOf } from './points.ts';

const daysAgo = (days: number) => Date.now() - days * 86_400_000;

test('only the unspent part of old cashback expires', () => {
  const state = everydayState({ isLoggedIn: true });
  const moves: PointsMove[] = [
    { type: 'signup', points: 100, at: daysAgo(200) },
    { type: 'earned', points: 50, at: daysAgo(170), order_label: 'GV-1' },
    { type: 'redeemed', points: 70, at: daysAgo(100), order_label: 'GV-2' },
  ];
  state.guest.points = moves;
  assert.equal(balanceOf(state, state.guest), 50);
  const info = pointsInfoOf(state, state.guest);
  assert.deepEqual([info.customer_total_reward_point, info.expiration_points], [50, 50]);

  const lines = Object.values(statementOf(state, state.guest, '2000-01-01', '2100-01-01')).flat();
  assert.deepEqual(
    lines.map(({ type, points, balance }) => [type, points, balance]),
    [
      ['signup', 100, 100],
      ['earned', 50, 150],
      ['redeemed', 70, 80],
      ['expired', 30, 50],
    ],
  );
});
