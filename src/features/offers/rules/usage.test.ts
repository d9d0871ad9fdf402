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
  ['no limits', 0, 0, false, offer([], [])],
  ['limits of 0', 0, 0, false, offer([0, 40], [0, 3])],
  ['both limits', 2, 60, false, offer([100, 40], [3, 1])],
  ['a limit for all guests', 6, 6, false, offer([10, 4], [])],
  ['a limit for each guest', 1, 3, false, offer([], [3, 2])],
  ['a limit that all guests together have reached', 3, 0, true, offer([5, 5], [3, 0])],
  ['a limit that this guest has reached', 0, 96, true, offer([100, 4], [1, 1])],
])(
  'for an offer with %s, `usesLeft` returns %i for logged-in guests and %i for others (used up: %s)',
  (_, loggedIn, loggedOut, exhausted, given) => {
    expect([isExhausted(given), usesLeft(given, true), usesLeft(given, false)]).toEqual([
      exhausted,
      loggedIn,
      loggedOut,
    ]);
  },
);

it('used-up offers come last, unless the restaurant hides them', () => {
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
