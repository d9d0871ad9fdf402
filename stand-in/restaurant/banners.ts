import type { OutletBanner } from '../../src/constants/records/offer.ts';
import { burgers } from './menu/burgers.ts';
import { drinks } from './menu/drinks.ts';
import { monsoon } from './menu/monsoon.ts';
import { pizza } from './menu/pizza.ts';
import { street } from './menu/street.ts';
import { modeIds } from './outlets.ts';
import type { Texts } from './texts.ts';

const everyMode = Object.values(modeIds).map((id) => ({ restaurant_ordering_mode_id: id }));

/** The text on each banner. "|" starts a new line. */
export const bannerWords: Texts[] = [
  ['Burger|night in', 'घर पर|बर्गर नाइट', 'ઘેર બેઠાં|બર્ગર નાઇટ'],
  ['Pizza from|the wood fire', 'लकड़ी की आँच|का पिज़्ज़ा', 'લાકડાની આંચ|પરના પિઝા'],
  ['Something|cold?', 'कुछ|ठंडा?', 'કંઈક|ઠંડું?'],
  ['Join the|club', 'क्लब से|जुड़ें', 'ક્લબમાં|જોડાઓ'],
  ['Monsoon|specials', 'मॉनसून|स्पेशल', 'ચોમાસા|સ્પેશિયલ'],
  ['Order ahead,|skip the queue', 'पहले ऑर्डर,|कतार नहीं', 'પહેલાં ઑર્ડર,|લાઇન નહીં'],
];

const picture = (background: string, foods: string, words: string, shape = 'banner') =>
  `/pictures/${shape}/${background}/${foods}.svg?words=${words}`;

/** The home screen's banners, the same for every outlet. `param` is the category that a banner opens. */
export const banners: OutletBanner[] = [
  {
    image: picture('tomato', 'burger+fries+soft-drink', 'Burger|night in'),
    screen: 'category-detail-screen',
    param: burgers.id,
    ordering_modes: everyMode,
  },
  {
    image: picture('honey', 'pizza+salad+tropical-drink', 'Pizza from|the wood fire'),
    screen: 'category-detail-screen',
    param: pizza.id,
    ordering_modes: everyMode,
  },
  {
    image: picture('mint', 'bubble-tea+mango+shaved-ice', 'Something|cold?'),
    screen: 'category-detail-screen',
    param: drinks.id,
    ordering_modes: everyMode,
  },
  {
    image: picture('plum', 'cupcake+doughnut+shortcake', 'Join the|club'),
    screen: 'membership',
    is_secondary: 1,
    ordering_modes: everyMode,
  },
  {
    image: picture('sky', 'tea+corn', 'Monsoon|specials', 'strip'),
    screen: 'category-detail-screen',
    param: monsoon.id,
    is_tertiary: 1,
    ordering_modes: everyMode,
  },
  {
    image: picture('leaf', 'takeout-box+taco', 'Order ahead,|skip the queue', 'strip'),
    screen: 'category-detail-screen',
    param: street.id,
    is_immersive: 1,
    immersive_color: '#4F7F3C',
    top_bar_theme: 'light',
    ordering_modes: [{ restaurant_ordering_mode_id: modeIds.takeaway }],
  },
];
