import { burgers } from '../restaurant/menu/burgers.ts';
import { pizza } from '../restaurant/menu/pizza.ts';
import { street } from '../restaurant/menu/street.ts';
import { treats } from '../restaurant/menu/treats.ts';
import { modeIds } from '../restaurant/outlets.ts';
import type { Texts } from '../restaurant/texts.ts';
import { demoPass } from './demoPass.ts';
import type { OfferPlace, StoredOffer } from './offers.ts';

const everywhere: OfferPlace[] = ['display_in_cart_tab', 'display_in_offers_tab'];
const inCart: OfferPlace[] = ['display_in_cart_tab'];
const atTables = [modeIds.fine_dine, modeIds.qsr, modeIds.self_serve];
const everyMode = Object.values(modeIds);

const oneDiscount: Texts = [
  'One discount per order; can be combined with gifts and free delivery',
  'हर ऑर्डर पर एक ही छूट; मुफ़्त आइटम और मुफ़्त डिलीवरी साथ में मिल सकते हैं',
  'દરેક ઑર્ડર પર એક જ છૂટ; મફત વાનગી અને મફત ડિલિવરી સાથે મળી શકે',
];
const beforeTaxes: Texts = [
  'Applies to the dishes, before taxes and charges',
  'टैक्स और चार्ज से पहले, खाने की क़ीमत पर लागू',
  'ટેક્સ અને ચાર્જ પહેલાં, વાનગીઓની કિંમત પર લાગુ',
];
const notAlone: Texts = ["Can't be combined with other offers", 'अन्य ऑफ़र के साथ नहीं चलेगा', 'અન્ય ઑફર સાથે ચાલશે નહીં'];
const oncePerVoucher: Texts = ['One voucher per order', 'हर ऑर्डर पर एक वाउचर', 'દરેક ઑર્ડર પર એક વાઉચર'];

/** Returns a date such as "2025-12-31". */
const dateIn = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10);

/** Includes every type of offer, one that is used up and one that has expired. */
const offers = (): StoredOffer[] => [
  {
    offer_id: 501,
    coupon_code: 'WELCOME20',
    offer_type: 'percentage_discount',
    title: ['20% off your first feast', 'पहले ऑर्डर पर 20% की छूट', 'પહેલા ઑર્ડર પર 20% છૂટ'],
    description: [
      'Up to ₹100 off orders of ₹199 or more\nFor your first order with this code',
      '₹199+ के ऑर्डर पर ₹100 तक की छूट\nइस कोड के साथ आपके पहले ऑर्डर पर',
      '₹199+ના ઑર્ડર પર ₹100 સુધીની છૂટ\nઆ કોડ સાથેના પહેલા ઑર્ડર પર',
    ],
    terms: [['Once per guest', 'हर ग्राहक के लिए एक बार', 'દરેક ગ્રાહક માટે એક વાર'], oneDiscount, beforeTaxes],
    modes: everyMode,
    places: everywhere,
    endsOn: dateIn(60),
    max_usage_count_per_user: 1,
    min_cart_amount: 199,
    percentage: 20,
    max_discount_amount: 100,
  },
  {
    offer_id: 502,
    coupon_code: 'BITE75',
    offer_type: 'flat_discount',
    title: ['₹75 off burgers and pizza', 'बर्गर और पिज़्ज़ा पर ₹75 की छूट', 'બર્ગર અને પિઝા પર ₹75 છૂટ'],
    description: [
      'On orders of ₹399 or more with a burger or a pizza',
      '₹399+ के ऑर्डर पर, बर्गर या पिज़्ज़ा के साथ',
      '₹399+ના ઑર્ડર પર, બર્ગર અથવા પિઝા સાથે',
    ],
    terms: [oneDiscount, beforeTaxes],
    modes: everyMode,
    places: everywhere,
    min_cart_amount: 399,
    categories: [burgers.id, pizza.id],
    amount: 75,
    isSuggested: true,
  },
  {
    offer_id: 503,
    coupon_code: 'FEAST150',
    offer_type: 'flat_discount',
    title: ['₹150 off a full table', 'पूरी टेबल के खाने पर ₹150 की छूट', 'આખા ટેબલના ઑર્ડર પર ₹150 છૂટ'],
    description: [
      'On orders of ₹799 or more with a burger or a pizza',
      '₹799+ के ऑर्डर पर, बर्गर या पिज़्ज़ा के साथ',
      '₹799+ના ઑર્ડર પર, બર્ગર અથવા પિઝા સાથે',
    ],
    terms: [oneDiscount, beforeTaxes],
    modes: everyMode,
    places: everywhere,
    min_cart_amount: 799,
    categories: [burgers.id, pizza.id],
    amount: 150,
    isSuggested: true,
  },
  {
    offer_id: 504,
    coupon_code: 'STREET3',
    offer_type: 'buy_x_get_y',
    title: ['Three street bites for the price of two', 'तीन स्ट्रीट स्नैक, दो के दाम में', 'ત્રણ સ્ટ્રીટ નાસ્તા, બેના ભાવમાં'],
    description: ['The cheapest of three is free', 'तीन में सबसे सस्ता मुफ़्त', 'ત્રણમાંથી સૌથી સસ્તો મફત'],
    terms: [['Extras are not included', 'एक्स्ट्रा शामिल नहीं हैं', 'એક્સ્ટ્રા સામેલ નથી'], oneDiscount],
    modes: everyMode,
    places: everywhere,
    categories: [street.id],
    minimum_required_item_count: 3,
    isSuggested: true,
  },
  {
    offer_id: 505,
    coupon_code: 'FREEBIRD',
    offer_type: 'free_delivery',
    title: ['Free delivery', 'मुफ़्त डिलीवरी', 'મફત ડિલિવરી'],
    description: [
      'On orders of ₹199 or more, wherever we deliver',
      '₹199+ के ऑर्डर पर, जहाँ भी हमारी डिलीवरी है',
      '₹199+ના ઑર્ડર પર, અમારી ડિલિવરી હોય ત્યાં બધે',
    ],
    terms: [['Twice per guest', 'हर ग्राहक के लिए दो बार', 'દરેક ગ્રાહક માટે બે વાર'], oneDiscount],
    modes: [modeIds.delivery],
    places: everywhere,
    max_usage_count_per_user: 2,
    min_cart_amount: 199,
  },
  {
    offer_id: 506,
    coupon_code: 'COOLER',
    offer_type: 'free_items',
    title: ['A coconut cooler on us', 'नारियल कूलर हमारी ओर से', 'નાળિયેર કૂલર અમારા તરફથી'],
    description: ['With your order from ₹349', '₹349+ के ऑर्डर के साथ', '₹349+ના ઑર્ડર સાથે'],
    terms: [['One per order', 'हर ऑर्डर पर एक', 'દરેક ઑર્ડર પર એક'], oneDiscount],
    modes: everyMode,
    places: everywhere,
    max_usage_count: 100,
    usedBefore: 92,
    min_cart_amount: 349,
    freeItemId: 2003,
  },
  {
    offer_id: 507,
    coupon_code: 'PICKUP10',
    offer_type: 'percentage_discount',
    title: ['10% off when you pick up', 'ख़ुद लेने पर 10% की छूट', 'જાતે લેવા પર 10% છૂટ'],
    description: ['On all takeaway orders', 'हर टेकअवे ऑर्डर पर', 'દરેક ટેકઅવે ઑર્ડર પર'],
    terms: [notAlone, beforeTaxes],
    modes: [modeIds.takeaway],
    places: everywhere,
    isExclusive: true,
    percentage: 10,
  },
  {
    offer_id: 508,
    coupon_code: 'TWO4ONE',
    offer_type: 'bogo_with_view',
    title: ['Two for one', 'एक पर एक मुफ़्त', 'એક પર એક મફત'],
    description: ['The cheaper treat of each pair is free', 'हर जोड़ी में सस्ती मिठाई मुफ़्त', 'દરેક જોડીમાં સસ્તી મીઠાઈ મફત'],
    terms: [],
    modes: everyMode,
    places: [],
    categories: [treats.id],
    auto_apply: true,
  },
  {
    offer_id: 509,
    coupon_code: 'BIGTABLE',
    offer_type: 'percentage_discount',
    title: ['10% off large orders', 'बड़े ऑर्डर पर 10% की छूट', 'મોટા ઑર્ડર પર 10% છૂટ'],
    description: [
      'Up to ₹300 off orders of ₹1999 or more, applied automatically',
      '₹1999+ के ऑर्डर पर अपने आप, ₹300 तक',
      '₹1999+ના ઑર્ડર પર આપોઆપ, ₹300 સુધી',
    ],
    terms: [oneDiscount],
    modes: everyMode,
    places: ['display_in_offers_tab'],
    auto_apply: true,
    min_cart_amount: 1999,
    percentage: 10,
    max_discount_amount: 300,
  },
  {
    offer_id: 510,
    coupon_code: 'MONDAY50',
    offer_type: 'flat_discount',
    title: ['₹50 off blue Mondays', 'सोमवार को ₹50 की छूट', 'સોમવારે ₹50 છૂટ'],
    description: ['For the first 500 guests', 'पहले 500 ग्राहकों के लिए', 'પહેલા 500 ગ્રાહકો માટે'],
    terms: [notAlone],
    modes: everyMode,
    places: everywhere,
    isExclusive: true,
    max_usage_count: 500,
    usedBefore: 500,
    amount: 50,
  },
  // The app doesn't list the next two offers, so guests have to enter the codes.
  {
    offer_id: 511,
    coupon_code: 'KITE50',
    offer_type: 'flat_discount',
    title: ['₹50 for kite flyers', 'पतंगबाज़ों के लिए ₹50', 'પતંગબાજો માટે ₹50'],
    description: ['With the code on your kite', 'आपकी पतंग पर लिखे कोड के साथ', 'તમારી પતંગ પરના કોડ સાથે'],
    terms: [notAlone],
    modes: everyMode,
    places: [],
    isExclusive: true,
    amount: 50,
  },
  {
    offer_id: 512,
    coupon_code: 'LANTERN30',
    offer_type: 'percentage_discount',
    title: ['30% off in the week of lanterns', 'दीपों के सप्ताह में 30% की छूट', 'દીવાના અઠવાડિયે 30% છૂટ'],
    description: ['It was lovely', 'बहुत सुंदर रहा', 'બહુ સુંદર રહ્યું'],
    terms: [],
    modes: everyMode,
    places: [],
    endsOn: dateIn(-30),
    percentage: 30,
  },
];

const voucher = (
  offer_id: number,
  uses: number,
  offer: Pick<StoredOffer, 'coupon_code' | 'offer_type' | 'title' | 'description' | 'modes'> & Partial<StoredOffer>,
): StoredOffer => ({
  offer_id,
  terms: [oncePerVoucher, beforeTaxes],
  places: inCart,
  passId: demoPass.id,
  promo_consolidation: true,
  max_usage_count_per_user: uses,
  ...offer,
});

const vouchers = (): StoredOffer[] => [
  voucher(601, 4, {
    coupon_code: 'PASS100',
    offer_type: 'flat_discount',
    title: ['₹100 off', '₹100 की छूट', '₹100 છૂટ'],
    description: ['On any order from ₹249', '₹249+ के किसी भी ऑर्डर पर', '₹249+ના કોઈપણ ઑર્ડર પર'],
    modes: everyMode,
    min_cart_amount: 249,
    amount: 100,
  }),
  voucher(602, 6, {
    coupon_code: 'PASSRIDE',
    offer_type: 'free_delivery',
    title: ['Free delivery', 'मुफ़्त डिलीवरी', 'મફત ડિલિવરી'],
    description: ['However small the order', 'ऑर्डर कितना भी छोटा हो', 'ઑર્ડર ગમે તેટલો નાનો હોય'],
    modes: [modeIds.delivery],
  }),
  voucher(603, 3, {
    coupon_code: 'PASSSWEET',
    offer_type: 'free_items',
    title: ['Free saffron custard', 'केसर कस्टर्ड मुफ़्त', 'કેસર કસ્ટર્ડ મફત'],
    description: ['With your order from ₹299', '₹299+ के ऑर्डर के साथ', '₹299+ના ઑર્ડર સાથે'],
    modes: [modeIds.delivery, modeIds.takeaway],
    min_cart_amount: 299,
    freeItemId: 1903,
  }),
  voucher(604, 2, {
    coupon_code: 'PASSTABLE',
    offer_type: 'percentage_discount',
    title: ['25% off at the table', 'डाइन इन पर 25% की छूट', 'ડાઇન ઇન પર 25% છૂટ'],
    description: ['Up to ₹200 when you dine in', 'डाइन इन ऑर्डर पर ₹200 तक', 'ડાઇન ઇન ઑર્ડર પર ₹200 સુધી'],
    modes: atTables,
    percentage: 25,
    max_discount_amount: 200,
  }),
];

export const demoOffers = (): StoredOffer[] => [...offers(), ...vouchers()];
