import { type Category, meat, veg } from './dishes.ts';

export const monsoon: Category = {
  id: 22,
  name: ['Monsoon Specials', 'मॉनसून स्पेशल', 'ચોમાસા સ્પેશિયલ'],
  picture: 'corn',
  background: 'leaf',
  isHidden: true,
  discount: 10,
  dishes: [
    veg(
      'corn',
      119,
      ['Charcoal Corn', 'कोयले पर भुट्टा', 'કોલસા પર મકાઈ'],
      [
        'Off the fire with lime, chilli and salt',
        'आग से सीधा, नींबू, मिर्च और नमक के साथ',
        'સીધું આગ પરથી, લીંબુ, મરચું અને મીઠા સાથે',
      ],
    ),
    veg(
      'honey/tea',
      59,
      ['Ginger Cutting Chai', 'अदरक वाली कटिंग चाय', 'આદુવાળી કટિંગ ચા'],
      ['Half a glass, twice as strong', 'आधा गिलास, दोगुना दम', 'અડધો ગ્લાસ, બમણો દમ'],
      { allergens: ['milk'] },
    ),
    meat(
      'tomato/pot',
      289,
      ['Pepper Chicken Broth', 'काली मिर्च चिकन शोरबा', 'મરી ચિકન શોરબા'],
      [
        'Slow broth, cracked pepper, curry leaves',
        'धीमी आँच का शोरबा, काली मिर्च, करी पत्ता',
        'ધીમા તાપનો શોરબો, મરી, મીઠો લીમડો',
      ],
      { isHidden: true },
    ),
  ],
};
