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
import { navigationRef } from '@/shell/navigationRef';
import { showToast } from '@/shell/toast';
import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { serverCartOf } from '../../../../stand-in/carts/carts';
import { getCartTotalAmount, getTotalCartItemsCount } from '../rules/cartTotals';
import { cartKeyOf, formateNewItem } from '../rules/formateNewItem';
import { type Units, unitsOf } from '../rules/unitsOf';
import { selectIsCartOutOfSync, selectIsCartPriced, selectNeedsCartSync } from '../selectors/cartSync';
import { addToCart } from './addToCart';
import { decrementCartItem } from './decrementCartItem';
import { incrementCartItem } from './incrementCartItem';
import { removeFromCart } from './removeFromCart';
import { type Fate, openRestaurant } from './restaurant.fixture';
import { sendLocalCartToServer } from './sendLocalCartToServer';

jest.mock('@/shell/toast', () => ({ showToast: jest.fn(() => () => undefined) }));

// The guest changes the cart in the menu and on the cart screen, while requests and responses are lost or delayed.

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
  const extras = choices.flatMap((index) => group?.choices[index] ?? []);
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

/** Dishes of each kind: plain, with add-ons, in different sizes, and paired with another dish. */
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

/** Returns the same numbers for the same seed, so that a failed walk can be repeated. */
const random = (seed: number) => {
  let state = seed;
  return (below: number) => {
    state = (state * 1_103_515_245 + 12_345) % 2 ** 31;
    return Math.floor((state / 2 ** 31) * below);
  };
};

/** How many random walks to run. Set WALKS=200 for a long run, or WALK to repeat the walk with that seed. */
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
  things.forEach((item, index) => {
    for (const [name, count] of Object.entries(unitsOf({ [cartKeyOf(item.id)]: formateNewItem({ item }) }))) {
      const sum = (all[name] ?? 0) + count * (counts[index] ?? 0);
      if (sum > 0) all[name] = sum;
    }
  });
  return all;
};

/** Finds the customisation in the cart that has the same choices as `item`. */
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

/**
 * Remembers what the guest has chosen after each change. The app may only undo changes that were made on the cart
 * screen (`isPress`), and never without a message.
 */
const memoryOf = (things: AddToCartItem[]) => {
  let changes = [{ counts: things.map(() => 0), isPress: false }];
  let messageCount = 0;
  const counts = () => changes.at(-1)?.counts ?? [];
  return {
    counts,
    noteMessage: () => void (messageCount += 1),
    change: (index: number, by: number, isPress: boolean) => {
      const next = counts().map((count, each) => (each === index ? count + by : count));
      // Forget a dish that was added and removed again in the menu, because the app may still undo an earlier change.
      const same = changes.findLastIndex((change) => isEqual(change.counts, next));
      const isBack = !isPress && same >= 0 && changes.slice(same + 1).every((change) => !change.isPress);
      changes = isBack ? changes.slice(0, same + 1) : [...changes, { counts: next, isPress }];
    },
    check: () => {
      const held = unitsOf(cart().cartItems);
      while (!isEqual(held, unitsIn(things, counts()))) {
        const lost = changes.pop();
        if (!lost?.isPress) throw new Error(`The guest never chose ${JSON.stringify(held)}`);
        if (messageCount === 0) throw new Error('A press was undone without a message');
      }
      messageCount = 0;
    },
    /** Once all requests have been answered, the app must no longer undo any changes. */
    settle: () => void (changes = changes.slice(-1).map(({ counts: latest }) => ({ counts: latest, isPress: false }))),
  };
};

/** The server's copy of the cart, with the same fields as `phoneCart`. */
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
    memory.noteMessage();
    alerts.push(alert);
  });
  jest.mocked(showToast).mockImplementation(() => {
    memory.noteMessage();
    return () => undefined;
  });

  /** Requests and responses that are being delayed. Calling one lets it continue. */
  const late: (() => void)[] = [];
  const arrival = () => new Promise<void>((resolve) => late.push(resolve));
  let isConnectionGood = false;
  restaurant.fate = () => {
    const fate = isConnectionGood ? 'answered' : anyOf(fates);
    log.push(`  request: ${fate}`);
    return fate;
  };
  restaurant.delayRequest = (request) => (/\/carts(\/|$)/.test(request) && next(2) === 0 ? arrival() : undefined);
  restaurant.delayResponse = arrival;

  const running = new Set<Promise<unknown>>();
  const start = (action: AppThunk<Promise<unknown>>) => {
    const own: Promise<unknown> = dispatch(action).finally(() => running.delete(own));
    running.add(own);
  };
  /** Gives the app time to react. Also syncs the cart if needed, as the cart screen does while it is open. */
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
      if (round > 200) throw new Error('Some requests never end');
      answerOne();
      await goOn();
    }
    memory.settle();
    const isOutOfSync = selectIsCartOutOfSync(getState());
    log.push(`all requests answered, ${isOutOfSync ? 'out of sync' : 'in sync'}`);
    if (phoneCart().units === 0) return;
    if (!isOutOfSync) expect(serverCart(restaurant)).toEqual(phoneCart());
    if (isInCart)
      expect([selectNeedsCartSync(getState()), isOutOfSync || selectIsCartPriced(getState())]).toEqual([false, true]);
  };

  const steps: { [name: string]: (index: number, thing: AddToCartItem) => void } = {
    add: (index, thing) => {
      void dispatch(addToCart(thing));
      memory.change(index, 1, false);
    },
    remove: (index, thing) => {
      if (!memory.counts()[index]) return;
      void dispatch(removeFromCart({ itemToRemove: thing, ...partOf(thing) }));
      memory.change(index, -1, false);
    },
    'switch screen': () => {
      isInCart = !isInCart;
      if (isInCart) start(sendLocalCartToServer());
    },
    press: (index, thing) => {
      if (!isInCart || !memory.counts()[index]) return;
      const childId = thing.children && cartKeyOf(thing.children.id);
      const edit = { ...partOf(thing), childId, itemId: Number(thing.id) };
      const isMore = next(2) === 0;
      start(isMore ? incrementCartItem(edit) : decrementCartItem(edit));
      memory.change(index, isMore ? 1 : -1, true);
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
    'remove',
    'switch screen',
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
      const index = next(things.length);
      const thing = things[index];
      const name = names[next(names.length)] ?? '';
      log.push(`${name} ${index}`);
      if (thing) steps[name]?.(index, thing);
      await goOn();
      if (next(8) === 0) {
        await settle();
        const copy = restaurant.world.state.carts.find(({ cart_id }) => cart_id === cart().cartId);
        if (copy && next(3) === 0) {
          log.push('the cart may have been paid for');
          dispatch(setCartIdForTransactionInitiated({ cartId: copy.cart_id }));
          paid.push(structuredClone(copy));
        }
      }
    }
    await settle();
    isConnectionGood = true;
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

test('after random edits and lost requests, the phone knows whether the server has the same cart', async () => {
  const faults: string[] = [];
  for (let seed = first; seed <= last; seed += 1) await walk(seed).catch((error: Error) => faults.push(error.message));
  if (faults.length > 0) throw new Error(faults.join('\n\n'));
}, 3_600_000);
