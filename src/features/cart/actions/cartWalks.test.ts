import type { AddToCartItem } from '@/constants/records/cart';
import { chooseVariant, startCustomisation } from '@/features/customisation/rules/customisation';
import { customisedItem } from '@/features/customisation/rules/customisedItem';
import { currentMenuView } from '@/features/menu/actions/currentMenuView';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { applyOffer } from '@/features/offers/actions/applyOffer';
import { removeCartOffer } from '@/features/offers/actions/removeCartOffer';
import { systemAlert } from '@/platform/systemAlert';
import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { serverCartOf } from '../../../../stand-in/carts/carts';
import { getCartTotalAmount, getTotalCartItemsCount } from '../rules/cartTotals';
import { cartKeyOf, formateNewItem } from '../rules/formateNewItem';
import { unitsOf, type Units } from '../rules/unitsOf';
import { addToCart } from './addToCart';
import { decrementCartItem } from './decrementCartItem';
import { incrementCartItem } from './incrementCartItem';
import { removeFromCart } from './removeFromCart';
import { type Fate, openRestaurant } from './restaurant.fixture';
import { sendLocalCartToServer } from './sendLocalCartToServer';

jest.spyOn(systemAlert, 'show').mockImplementation(() => undefined);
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

const fates: [Fate, ...Fate[]] = [
  'answered',
  'answered',
  'answered',
  'lost on the way',
  'answer lost',
  'server fails',
  'refused',
];

const codes: [string, ...string[]] = ['WELCOME20', 'KITE50', 'NONE'];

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

test.each([5, 6, 7])(
  'whatever the guest does and the line spoils, the cart holds what they chose at the price of the server (walk %i)',
  async (seed) => {
    const isMember = seed % 3 === 0;
    const next = random(seed + 1);
    const anyOf = <Element>(list: [Element, ...Element[]]) => list[next(list.length)] ?? list[0];
    const restaurant = await openRestaurant({ isMember });
    const things = thingsFor(isMember);
    const counts = things.map(() => 0);
    const waiting: (() => void)[] = [];
    const changes = new Set<Promise<unknown>>();
    const copyOnServer = () => restaurant.world.state.carts.find(({ cart_id }) => cart_id === cart().cartId);
    const maybePaid: unknown[] = [];

    const settle = async () => {
      // Some only leave when others have been answered.
      while (changes.size > 0) {
        if (waiting.length > 0) waiting.splice(next(waiting.length), 1)[0]?.();
        await tick();
      }
    };
    const start = async (change: AppThunk<Promise<unknown>>, fate: Fate, isLate: boolean) => {
      restaurant.fate = () => fate;
      restaurant.wait = () => (isLate ? new Promise<void>((resolve) => waiting.push(resolve)) : Promise.resolve());
      const running = dispatch(change).finally(() => changes.delete(running));
      changes.add(running);
      await tick();
    };

    for (let step = 0; step < 30; step += 1) {
      const place = next(things.length);
      const thing = things[place];
      const count = counts[place] ?? 0;
      if (!thing) continue;
      const action = next(12);
      if (action < 4) {
        await dispatch(addToCart(thing));
        counts[place] = count + 1;
      } else if (action < 5 && count > 0) {
        await dispatch(removeFromCart({ itemToRemove: thing, ...partOf(thing) }));
        counts[place] = count - 1;
      } else if (action < 8) await start(sendLocalCartToServer(), anyOf(fates), next(2) === 0);
      else if (action < 10) {
        const [offer] = cart().cartOffers;
        const change = offer && next(2) === 0 ? removeCartOffer(offer.offer_id) : applyOffer(anyOf(codes));
        await start(change, anyOf(fates), next(2) === 0);
      } else if (count > 0) {
        await settle();
        // Without one, a press on the last unit asks nobody.
        if (!cart().cartId) continue;
        if (next(3) === 0) {
          dispatch(setCartIdForTransactionInitiated({ cartId: cart().cartId }));
          maybePaid.push(structuredClone(copyOnServer()));
        }
        const fate = anyOf(fates);
        const part = { ...partOf(thing), childId: thing.children && cartKeyOf(thing.children.id) };
        const isMore = next(2) === 0;
        const edit = { ...part, itemId: Number(thing.id) };
        await start(isMore ? incrementCartItem(edit) : decrementCartItem(edit), fate, true);
        if (fate === 'answered') counts[place] = count + (isMore ? 1 : -1);
        // The guest has left the cart and adds something before the server has taken the edit.
        const other = next(things.length);
        const added = things[other];
        if (added) {
          await dispatch(addToCart(added));
          counts[other] = (counts[other] ?? 0) + 1;
        }
        await settle();
      }
      expect(unitsOf(cart().cartItems)).toEqual(unitsIn(things, counts));
    }

    await settle();
    await start(sendLocalCartToServer(), 'answered', false);
    await settle();
    const { cartItems, chargesAndAmount, cartOffers } = cart();
    expect(unitsOf(cartItems)).toEqual(unitsIn(things, counts));
    const kept = copyOnServer();
    expect(getTotalCartItemsCount({ cartItems })).toBe(
      (kept?.cart_items ?? [])
        .flatMap((line) => [line, ...(line.children ?? [])])
        .reduce((sum, { quantity }) => sum + quantity, 0),
    );
    const { grossTotal = 0, membership_discount = 0 } = chargesAndAmount;
    expect(getCartTotalAmount({ cartItems })).toBeCloseTo(grossTotal - membership_discount, 2);
    const bill = kept && serverCartOf(restaurant.world, kept);
    expect([cartOffers.map(({ coupon_code }) => coupon_code), chargesAndAmount.netTotal]).toEqual([
      bill?.offers?.map(({ coupon_code }) => coupon_code),
      bill?.net_total,
    ]);
    expect(restaurant.world.state.carts).toEqual(expect.arrayContaining(maybePaid));
  },
  30_000,
);
