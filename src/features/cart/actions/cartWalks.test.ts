import { isEqual } from 'es-toolkit/predicate/isEqual';
import type { AddToCartItem } from '@/constants/records/cart';
import { chooseVariant, startCustomisation } from '@/features/customisation/rules/customisation';
import { customisedItem } from '@/features/customisation/rules/customisedItem';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { applyOffer } from '@/features/offers/actions/applyOffer';
import { removeCartOffer } from '@/features/offers/actions/removeCartOffer';
import { changeCashback } from '@/features/rewards/actions/changeCashback';
import { systemAlert } from '@/platform/systemAlert';
import type { AlertContent } from '@/platform/systemAlert.types';
import { showBanner } from '@/shell/banner';
import { navigationRef } from '@/shell/navigationRef';
import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { serverCartOf } from '../../../../stand-in/carts/carts';
import { getCartTotalAmount, getTotalCartItemsCount } from '../rules/cartTotals';
import { cartKeyOf, formateNewItem } from '../rules/formateNewItem';
import { unitsOf, type Units } from '../rules/unitsOf';
import { selectIsCartPriced, selectIsCartOutOfSync, selectNeedsCartSync } from '../selectors/wantedCart';
import { addToCart } from './addToCart';
import { decrementCartItem } from './decrementCartItem';
import { incrementCartItem } from './incrementCartItem';
import { removeFromCart } from './removeFromCart';
import { type Fate, openRestaurant } from './restaurant.fixture';
import { sendLocalCartToServer } from './sendLocalCartToServer';

jest.mock('@/shell/banner', () => ({ showBanner: jest.fn(() => () => undefined) }));

// A guest who never waits: they change the cart in the menu and in the cart, come and go, while the line loses and delays.

const { dispatch, getState } = store;
const cart = () => getState().cartState;

const dish = (id: number) => {
  const found = currentMenuView(getState())?.findDish(id);
  if (!found) throw new Error(`The demo menu has no dish ${id}`);
  return found;
};
const plain = (id: number, isMember: boolean) => cartItemOf(pricedItem(dish(id), isMember), 1);
const customised = (id: number, isMember: boolean, option = 0, choices: number[] = []): AddToCartItem => {
  const start = startCustomisation(dish(id), 1);
  const variant = start.selectedVariantGroup?.options[option];
  const chosen = variant ? chooseVariant(start, variant, 1) : start;
  const group = (variant?.addons ?? dish(id).addon_groups).at(-1);
  const extras = choices.flatMap((place) => group?.choices[place] ?? []);
  const selectedAddOnsByGroup = {
    ...chosen.selectedAddOnsByGroup,
    ...(group &&
      extras.length > 0 && {
        [group.addon_id]: extras.map(({ choice_id, translation, price }) => ({
          choice_id,
          translation,
          choicePrice: price,
          name: translation[1]?.name ?? '',
          group_name: group.translation[1]?.group_name ?? '',
        })),
      }),
  };
  return cartItemOf(customisedItem({ ...chosen, selectedAddOnsByGroup }, { isMember, languageId: 1 }), 1);
};

/** One unit of each kind of thing that a cart can hold. */
const thingsFor = (isMember: boolean) => [
  plain(1103, isMember),
  customised(1103, isMember, 0, [0]),
  customised(1103, isMember, 0, [2, 0]),
  customised(1106, isMember, 0),
  customised(1106, isMember, 1),
  customised(1102, isMember, 1, [1]),
  plain(2003, isMember),
  { ...plain(1107, isMember), children: plain(1902, isMember) },
  plain(1107, isMember),
];

/** The same numbers for the same seed, so that a failure can be walked again. */
const random = (seed: number) => {
  let state = seed;
  return (below: number) => {
    state = (state * 1_103_515_245 + 12_345) % 2 ** 31;
    return Math.floor((state / 2 ** 31) * below);
  };
};

/** How many walks: some in every run, many by hand (WALKS=200). WALK takes one again by its seed. */
const walks = Number(process.env.WALKS ?? 12);
const [first, last] = process.env.WALK ? [Number(process.env.WALK), Number(process.env.WALK)] : [1, walks];

const fates: [Fate, ...Fate[]] = [
  'answered',
  'answered',
  'answered',
  'lost on the way',
  'answer lost',
  'server fails',
  'refused',
];
const codes: [string, ...string[]] = ['WELCOME20', 'KITE50', 'COOLER', 'NONE'];

const tick = () => new Promise((resolve) => setTimeout(resolve));

const unitsIn = (things: AddToCartItem[], counts: number[]) => {
  const all: Units = {};
  things.forEach((item, place) => {
    for (const [name, count] of Object.entries(unitsOf({ [cartKeyOf(item.id)]: formateNewItem({ item }) }))) {
      const sum = (all[name] ?? 0) + count * (counts[place] ?? 0);
      if (sum > 0) all[name] = sum;
    }
  });
  return all;
};

/** Where the cart holds a thing. */
const partOf = (item: AddToCartItem) => {
  const [name = ''] = Object.keys(unitsOf({ [cartKeyOf(item.id)]: formateNewItem({ item }) }));
  const entry = cart().cartItems[cartKeyOf(item.id)];
  const customizationIndex = entry?.customizations?.findIndex((one) =>
    name.startsWith(
      Object.keys(unitsOf({ [cartKeyOf(item.id)]: { ...entry, quantity: 0, customizations: [one] } }))[0] ?? '?',
    ),
  );
  return { customizationIndex: item.customizations ? customizationIndex : undefined };
};

const openWalk = async (seed: number) => {
  const isMember = seed % 3 === 0;
  const restaurant = await openRestaurant({ isMember });
  const next = random(seed + 1);
  const things = thingsFor(isMember);
  return { restaurant, next, things, log: [`Seed ${seed}:`] };
};

/** What the guest has chosen, after each change. Only presses in the cart may be taken back, and never without a word. */
const memoryOf = (things: AddToCartItem[]) => {
  let changes = [{ counts: things.map(() => 0), isPress: false }];
  let told = 0;
  const counts = () => changes.at(-1)?.counts ?? [];
  return {
    counts,
    hear: () => void (told += 1),
    change: (place: number, by: number, isPress: boolean) => {
      const next = counts().map((count, each) => (each === place ? count + by : count));
      // What comes and goes in the menu leaves nothing behind: a press before it may still be taken back.
      const same = changes.findLastIndex((change) => isEqual(change.counts, next));
      const isBack = !isPress && same >= 0 && changes.slice(same + 1).every((change) => !change.isPress);
      changes = isBack ? changes.slice(0, same + 1) : [...changes, { counts: next, isPress }];
    },
    check: () => {
      const held = unitsOf(cart().cartItems);
      while (!isEqual(held, unitsIn(things, counts()))) {
        const lost = changes.pop();
        if (!lost?.isPress) throw new Error(`The guest has not chosen ${JSON.stringify(held)}`);
        if (told === 0) throw new Error('A press was taken back without a word');
      }
      told = 0;
    },
    /** No answer is open: what is there now stays. */
    settle: () => void (changes = changes.slice(-1).map(({ counts: latest }) => ({ counts: latest, isPress: false }))),
  };
};

/** What the server has for the cart on the phone, in the same words. */
const serverCart = ({ world }: Awaited<ReturnType<typeof openRestaurant>>) => {
  const kept = world.state.carts.find(({ cart_id }) => cart_id === cart().cartId);
  const { offers, net_total } = (kept && serverCartOf(world, kept)) ?? {};
  const lines = (kept?.cart_items ?? []).flatMap((line) => [line, ...(line.children ?? [])]);
  return {
    units: lines.reduce((sum, { quantity }) => sum + quantity, 0),
    offers: offers?.map(({ coupon_code }) => coupon_code),
    usesCashback: kept?.use_reward_points,
    toPay: net_total,
  };
};
const phoneCart = () => {
  const { cartItems, cartOffers, useRewardsPointsForCart, chargesAndAmount } = cart();
  return {
    units: getTotalCartItemsCount({ cartItems }),
    offers: cartOffers.map(({ coupon_code }) => coupon_code),
    usesCashback: useRewardsPointsForCart,
    toPay: chargesAndAmount.netTotal,
  };
};

const walk = async (seed: number) => {
  const { restaurant, next, things, log } = await openWalk(seed);
  const anyOf = <Element>(list: [Element, ...Element[]]) => list[next(list.length)] ?? list[0];
  const memory = memoryOf(things);

  let isInCart = false;
  const front = () => ({ key: 'front', name: isInCart ? ('cart-detail' as const) : ('home' as const) });
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockImplementation(front);
  const alerts: AlertContent[] = [];
  jest.spyOn(systemAlert, 'show').mockImplementation((alert) => {
    memory.hear();
    alerts.push(alert);
  });
  jest.mocked(showBanner).mockImplementation(() => {
    memory.hear();
    return () => undefined;
  });

  /** Requests and answers that are still on their way. */
  const late: (() => void)[] = [];
  const arrival = () => new Promise<void>((resolve) => late.push(resolve));
  let isLineGood = false;
  restaurant.fate = () => {
    const fate = isLineGood ? 'answered' : anyOf(fates);
    log.push(`  a request is ${fate}`);
    return fate;
  };
  restaurant.travel = (request) => (/\/carts(\/|$)/.test(request) && next(2) === 0 ? arrival() : undefined);
  restaurant.wait = arrival;

  const running = new Set<Promise<unknown>>();
  const start = (action: AppThunk<Promise<unknown>>) => {
    const own: Promise<unknown> = dispatch(action).finally(() => running.delete(own));
    running.add(own);
  };
  /** Something happens, and the open cart follows as it does by itself. */
  const goOn = async () => {
    await tick();
    if (isInCart && selectNeedsCartSync(getState())) start(sendLocalCartToServer());
    await tick();
    memory.check();
  };
  const answerOne = () => {
    if (alerts.length > 0) alerts.shift()?.buttons.at(-1)?.onPress?.();
    else late.splice(next(late.length), 1)[0]?.();
  };
  const settle = async () => {
    for (let round = 0; round === 0 || running.size > 0 || late.length > 0 || alerts.length > 0; round += 1) {
      if (round > 200) throw new Error('The cart never comes to rest');
      answerOne();
      await goOn();
    }
    memory.settle();
    const isBehind = selectIsCartOutOfSync(getState());
    log.push(`at rest, ${isBehind ? 'behind' : 'in line'}`);
    if (phoneCart().units === 0) return;
    if (!isBehind) expect(serverCart(restaurant)).toEqual(phoneCart());
    if (isInCart)
      expect([selectNeedsCartSync(getState()), isBehind || selectIsCartPriced(getState())]).toEqual([false, true]);
  };

  const steps: { [name: string]: (place: number, thing: AddToCartItem) => void } = {
    add: (place, thing) => {
      void dispatch(addToCart(thing));
      memory.change(place, 1, false);
    },
    'take out': (place, thing) => {
      if (!memory.counts()[place]) return;
      void dispatch(removeFromCart({ itemToRemove: thing, ...partOf(thing) }));
      memory.change(place, -1, false);
    },
    'come or go': () => {
      isInCart = !isInCart;
      if (isInCart) start(sendLocalCartToServer());
    },
    press: (place, thing) => {
      if (!isInCart || !memory.counts()[place]) return;
      const childId = thing.children && cartKeyOf(thing.children.id);
      const edit = { ...partOf(thing), childId, itemId: Number(thing.id) };
      const isMore = next(2) === 0;
      start(isMore ? incrementCartItem(edit) : decrementCartItem(edit));
      memory.change(place, isMore ? 1 : -1, true);
    },
    offer: () => {
      const [offer] = cart().cartOffers;
      start(offer && next(2) === 0 ? removeCartOffer(offer.offer_id) : applyOffer(anyOf(codes)));
    },
    cashback: () => start(changeCashback(!cart().useRewardsPointsForCart)),
    answer: answerOne,
  };
  const names = [
    'add',
    'add',
    'take out',
    'come or go',
    'press',
    'press',
    'press',
    'offer',
    'cashback',
    'answer',
    'answer',
  ];

  const paid: unknown[] = [];
  try {
    for (let step = 0; step < 40; step += 1) {
      const place = next(things.length);
      const thing = things[place];
      const name = names[next(names.length)] ?? '';
      log.push(`${name} ${place}`);
      if (thing) steps[name]?.(place, thing);
      await goOn();
      if (next(8) === 0) {
        await settle();
        const copy = restaurant.world.state.carts.find(({ cart_id }) => cart_id === cart().cartId);
        if (copy && next(3) === 0) {
          log.push('it may be paid');
          dispatch(setCartIdForTransactionInitiated({ cartId: copy.cart_id }));
          paid.push(structuredClone(copy));
        }
      }
    }
    await settle();
    isLineGood = true;
    isInCart = true;
    start(sendLocalCartToServer());
    await settle();
    expect(phoneCart().units === 0 || !selectIsCartOutOfSync(getState())).toBe(true);
    const { cartItems, chargesAndAmount, menuDiscountOrFreeItemDiscountAmount: gifts } = cart();
    const { grossTotal = 0, membership_discount = 0 } = chargesAndAmount;
    expect(getCartTotalAmount({ cartItems })).toBeCloseTo(grossTotal - membership_discount - gifts, 2);
    expect(restaurant.world.state.carts).toEqual(expect.arrayContaining(paid));
  } catch (error) {
    throw new Error([...log, String(error)].join('\n'));
  }
};

test('whatever the guest does and the line spoils: phone and server agree, or the phone knows that they don’t', async () => {
  const faults: string[] = [];
  for (let seed = first; seed <= last; seed += 1) await walk(seed).catch((error: Error) => faults.push(error.message));
  if (faults.length > 0) throw new Error(faults.join('\n\n'));
}, 3_600_000);
