import type { OutletOffer } from '@/constants/records/offer';
import { offersInMode } from './offersInMode';
import { isExhausted, usesLeft } from './usage';

const offer = (all: [number?, number?], guest: [number?, number?], more: Partial<OutletOffer> = {}): OutletOffer => ({
  offer_id: 1,
  offer_type: 'flat_discount',
  max_usage_count: all[0],
  offer_usage_count: all[1],
  max_usage_count_per_user: guest[0],
  offer_usage_count_per_customer: guest[1],
  ...more,
});

it.each([
  ['no limits', offer([], []), false, 0, 0],
  ['limits of 0', offer([0, 40], [0, 3]), false, 0, 0],
  ['both limits', offer([100, 40], [3, 1]), false, 2, 60],
  ['a limit for all guests', offer([10, 4], []), false, 6, 6],
  ['a limit for each guest', offer([], [3, 2]), false, 1, 3],
  ['a limit that all guests together have reached', offer([5, 5], [3, 0]), true, 3, 0],
  ['a limit that this guest has reached', offer([100, 4], [1, 1]), true, 0, 96],
])('the remaining uses of an offer with %s', (_, given, exhausted, loggedIn, loggedOut) => {
  expect([isExhausted(given), usesLeft(given, true), usesLeft(given, false)]).toEqual([exhausted, loggedIn, loggedOut]);
});

it('lists used-up offers last, or hides them', () => {
  const delivery = { ordering_modes: [{ restaurant_ordering_mode_id: '1' }] };
  const offers = [
    offer([1, 1], [], { offer_id: 'used up', ...delivery }),
    offer([1, 1], [], { offer_id: 'hidden', hide_on_exhaustion: 1, ...delivery }),
    offer([], [], { offer_id: 'first', hide_on_exhaustion: 1, ...delivery }),
    offer([], [], { offer_id: 'at tables', ordering_modes: [{ restaurant_ordering_mode_id: 3 }] }),
    offer([], [], { offer_id: 'nowhere' }),
    offer([], [], { offer_id: 'second', ...delivery }),
  ];
  expect(offersInMode(offers, 1).map(({ offer_id }) => offer_id)).toEqual(['first', 'second', 'used up']);
  expect(offersInMode(offers, undefined)).toEqual([]);
});
