import { type Category, meat, veg } from './dishes.ts';

export const curries: Category = {
  id: 13,
  about: [
    'From pots that never quite leave the stove',
    'उन हाँडियों से जो चूल्हे से उतरती ही नहीं',
    'એવી હાંડીઓમાંથી જે ચૂલેથી ઊતરતી જ નથી',
  ],
  name: ['Curries & Biryani', 'करी और बिरयानी', 'કરી અને બિરયાની'],
  picture: 'curry',
  background: 'cocoa',
  dishes: [
    meat(
      'pot',
      349,
      ['Old City Butter Chicken', 'ओल्ड सिटी बटर चिकन', 'ઓલ્ડ સિટી બટર ચિકન'],
      [
        'Tandoor-charred chicken in a velvet tomato and cream gravy',
        'तंदूरी चिकन, टमाटर और मलाई की मखमली ग्रेवी में',
        'તંદૂરી ચિકન, ટામેટાં અને મલાઈની મખમલી ગ્રેવીમાં',
      ],
      { badges: ['chef', 'loved'], addons: ['spice', 'rice'], allergens: ['milk', 'nuts'], serves: 2, calories: 680 },
    ),
    veg(
      'curry',
      299,
      ['Smoked Paneer Makhani', 'स्मोक्ड पनीर मखनी', 'સ્મોક્ડ પનીર મખની'],
      [
        'Paneer smoked over coconut shell, simmered in butter and fenugreek',
        'नारियल के धुएँ में पका पनीर, मक्खन और मेथी के साथ',
        'નારિયેળના ધુમાડામાં પકવેલું પનીર, માખણ અને મેથી સાથે',
      ],
      { addons: ['spice', 'rice'], allergens: ['milk', 'nuts'], serves: 2, calories: 590 },
    ),
    meat(
      'paella',
      329,
      ['Sealed Pot Chicken Biryani', 'दम चिकन बिरयानी', 'દમ ચિકન બિરયાની'],
      [
        'Saffron rice and chicken, sealed with dough and opened for you',
        'केसरिया चावल और चिकन, आटे से बंद हाँडी में पके',
        'કેસરી ભાત અને ચિકન, લોટથી બંધ હાંડીમાં પકવેલાં',
      ],
      {
        choice: {
          name: ['Portion', 'मात्रा', 'પ્રમાણ'],
          options: [
            { name: ['For one', 'एक के लिए', 'એક માટે'], price: 329 },
            { name: ['For two', 'दो के लिए', 'બે માટે'], price: 599 },
            { name: ['Family pot', 'फ़ैमिली हाँडी', 'ફેમિલી હાંડી'], price: 1099, isSoldOut: true },
          ],
        },
        badges: ['loved'],
        addons: ['spice'],
        allergens: ['milk'],
        wasPrice: 379,
      },
    ),
    veg(
      'rice',
      269,
      ['Garden Biryani', 'वेज बिरयानी', 'વેજ બિરયાની'],
      [
        'Seasonal vegetables, mint and fried onions in long-grain rice',
        'मौसमी सब्ज़ियाँ, पुदीना और भुने प्याज़, लंबे चावल में',
        'મોસમી શાક, ફુદીનો અને તળેલી ડુંગળી, લાંબા ચોખામાં',
      ],
      { addons: ['spice'], allergens: ['milk'], serves: 1, calories: 520 },
    ),
    veg(
      'honey/pot',
      229,
      ['Eighteen-Hour Dal', 'अठारह घंटे की दाल', 'અઢાર કલાકની દાળ'],
      [
        'Black lentils that never left the fire overnight',
        'काली दाल, जो रात भर आँच से नहीं उतरी',
        'કાળી દાળ, જે આખી રાત આંચ પરથી ઊતરી નથી',
      ],
      { addons: ['rice'], allergens: ['milk'], badges: ['chef'], memberPrice: 199 },
    ),
    meat(
      'sky/curry',
      389,
      ['Malabar Prawn Curry', 'मालाबार झींगा करी', 'મલબાર ઝીંગા કરી'],
      [
        'Prawns in coconut milk, curry leaf and raw mango',
        'नारियल के दूध, करी पत्ते और कच्चे आम में झींगे',
        'નારિયેળના દૂધ, મીઠા લીમડા અને કાચી કેરીમાં ઝીંગા',
      ],
      { addons: ['spice', 'rice'], allergens: ['seafood'], isSoldOut: true },
    ),
    veg(
      'flatbread+flatbread',
      99,
      ['Garlic Naan Basket', 'लहसुनी नान बास्केट', 'લસણિયા નાન બાસ્કેટ'],
      [
        'Three naans, straight off the wall of the tandoor',
        'तीन नान, सीधे तंदूर की दीवार से',
        'ત્રણ નાન, સીધા તંદૂરની દીવાલ પરથી',
      ],
      { allergens: ['gluten', 'milk'], amount: [3, 'pieces'], isAddition: true },
    ),
  ],
};
