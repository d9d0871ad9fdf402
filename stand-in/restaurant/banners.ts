import type { OutletBanner } from '../../src/constants/records/offer.ts';

const everyMode = [1, 2, 3, 4, 5].map((id) => ({ restaurant_ordering_mode_id: id }));
const picture = (ground: string, foods: string, words: string) =>
  `/pictures/banner/${ground}/${foods}.svg?words=${words}`;

/** What the outlets have on their home screens. The numbers are categories of the menu. */
export const banners: OutletBanner[] = [
  {
    image: picture('tomato', 'burger+fries+soft-drink', 'Burger|night in'),
    screen: 'category-detail-screen',
    param: 11,
    ordering_modes: everyMode,
  },
  {
    image: picture('honey', 'pizza+salad+tropical-drink', 'Pizza from|the wood fire'),
    screen: 'category-detail-screen',
    param: 12,
    ordering_modes: everyMode,
  },
  {
    image: picture('mint', 'bubble-tea+mango+shaved-ice', 'Something|cold?'),
    screen: 'category-detail-screen',
    param: 20,
    ordering_modes: everyMode,
  },
  {
    image: picture('plum', 'cupcake+doughnut+shortcake', 'Join the|club'),
    screen: 'membership',
    is_secondary: 1,
    ordering_modes: everyMode,
  },
];
