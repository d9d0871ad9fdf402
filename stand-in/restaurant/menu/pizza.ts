import { type Category, meat, sizes, veg } from './dishes.ts';

export const pizza: Category = {
  id: 12,
  about: ['Two days of rising, ninety seconds of fire', 'दो दिन का ख़मीर, नब्बे सेकंड की आँच', 'બે દિવસનો આથો, નેવું સેકન્ડની આંચ'],
  name: ['Wood-Fired Pizza', 'लकड़ी की आँच का पिज़्ज़ा', 'લાકડાની આંચનો પિઝા'],
  picture: 'pizza',
  background: 'honey',
  hasLargePictures: true,
  dishes: [],
  sections: [
    {
      name: ['Classics', 'क्लासिक', 'ક્લાસિક'],
      dishes: [
        veg(
          'pizza',
          249,
          ['Margherita', 'मार्गरीटा', 'માર્ગરીટા'],
          [
            'San Marzano tomato, fresh mozzarella and torn basil',
            'टमाटर, ताज़ा मोज़रेला और तुलसी के पत्ते',
            'ટામેટાં, તાજું મોઝરેલા અને તુલસીનાં પાન',
          ],
          {
            choice: sizes(249, 399, 549),
            badges: ['loved'],
            addons: ['toppings', 'dips'],
            allergens: ['gluten', 'milk'],
            serves: 1,
          },
        ),
        veg(
          'leaf/pizza',
          299,
          ['Farm Basket', 'फ़ार्म बास्केट', 'ફાર્મ બાસ્કેટ'],
          [
            'Roast peppers, sweet corn, olives and red onion',
            'भुनी शिमला मिर्च, स्वीट कॉर्न, ऑलिव और लाल प्याज़',
            'શેકેલાં કેપ્સિકમ, સ્વીટ કોર્ન, ઓલિવ અને લાલ ડુંગળી',
          ],
          { choice: sizes(299, 449, 599), addons: ['toppings', 'dips'], allergens: ['gluten', 'milk'] },
        ),
        veg(
          'cocoa/pizza+pizza',
          319,
          ['Truffle Mushroom', 'ट्रफ़ल मशरूम', 'ટ્રફલ મશરૂમ'],
          [
            'Three mushrooms, truffle oil and a whisper of garlic',
            'तीन तरह के मशरूम, ट्रफ़ल तेल और ज़रा-सा लहसुन',
            'ત્રણ જાતનાં મશરૂમ, ટ્રફલ તેલ અને જરાક લસણ',
          ],
          { choice: sizes(319, 489, 649), addons: ['toppings'], allergens: ['gluten', 'milk'], badges: ['chef'] },
        ),
      ],
    },
    {
      name: ['Loaded', 'लोडेड', 'લોડેડ'],
      dishes: [
        veg(
          'tomato/pizza',
          339,
          ['Paneer Tikka Inferno', 'पनीर टिक्का इन्फ़र्नो', 'પનીર ટિક્કા ઇન્ફર્નો'],
          [
            'Tandoori paneer, pickled chillies and smoked cheese',
            'तंदूरी पनीर, अचारी मिर्च और स्मोक्ड चीज़',
            'તંદૂરી પનીર, અથાણાંવાળાં મરચાં અને સ્મોક્ડ ચીઝ',
          ],
          {
            choice: sizes(339, 499, 679),
            badges: ['spicy'],
            addons: ['spice', 'toppings', 'dips'],
            allergens: ['gluten', 'milk'],
          },
        ),
        meat(
          'pizza+pizza',
          369,
          ['Butter Chicken Pizza', 'बटर चिकन पिज़्ज़ा', 'બટર ચિકન પિઝા'],
          [
            'Our butter chicken on a blistered crust, cream on top',
            'हमारा बटर चिकन करारे क्रस्ट पर, ऊपर से मलाई',
            'અમારું બટર ચિકન કરકરા ક્રસ્ટ પર, ઉપર મલાઈ',
          ],
          {
            choice: sizes(369, 549, 729),
            badges: ['loved', 'new'],
            addons: ['toppings', 'dips'],
            allergens: ['gluten', 'milk'],
          },
        ),
        meat(
          'rose/pizza',
          359,
          ['Hot Honey Pineapple', 'हॉट हनी पाइनऐपल', 'હોટ હની પાઇનેપલ'],
          [
            'Smoked chicken, charred pineapple and chilli honey',
            'स्मोक्ड चिकन, भुना अनानास और मिर्च वाला शहद',
            'સ્મોક્ડ ચિકન, શેકેલું અનાનસ અને મરચાંવાળું મધ',
          ],
          { choice: sizes(359, 529, 699), addons: ['toppings'], allergens: ['gluten', 'milk'] },
        ),
        veg(
          'plum/pizza+pizza+pizza',
          349,
          ['Seven Cheese Midnight', 'सात चीज़ मिडनाइट', 'સાત ચીઝ મિડનાઇટ'],
          [
            'Seven cheeses, caramelised onion, no regrets',
            'सात चीज़, धीमे भुने प्याज़, कोई पछतावा नहीं',
            'સાત ચીઝ, ધીમે શેકેલી ડુંગળી, કોઈ અફસોસ નહીં',
          ],
          { isForMembers: true, memberPrice: 299, choice: sizes(349, 519), allergens: ['gluten', 'milk'] },
        ),
      ],
    },
  ],
};
