import { type Category, egg, meat, veg } from './dishes.ts';

export const noodles: Category = {
  id: 15,
  name: ['Noodles & Dumplings', 'नूडल्स और डम्पलिंग', 'નૂડલ્સ અને ડમ્પલિંગ'],
  picture: 'noodles',
  background: 'sky',
  outlets: [1, 3],
  dishes: [
    egg(
      'noodles',
      319,
      ['Midnight Ramen', 'मिडनाइट रामेन', 'મિડનાઇટ રામેન'],
      [
        'Miso broth, springy noodles and a jammy egg',
        'मीसो शोरबा, नूडल्स और नरम उबला अंडा',
        'મિસો સૂપ, નૂડલ્સ અને નરમ બાફેલું ઈંડું',
      ],
      { addons: ['spice'], allergens: ['gluten', 'soy', 'egg'], badges: ['chef'], calories: 560 },
    ),
    veg(
      'takeout-box',
      219,
      ['Wok-Tossed Hakka Noodles', 'हक्का नूडल्स', 'હક્કા નૂડલ્સ'],
      [
        'Cabbage, carrot and spring onion over a roaring flame',
        'पत्तागोभी, गाजर और हरा प्याज़, तेज़ आँच पर',
        'કોબી, ગાજર અને લીલી ડુંગળી, તેજ આંચ પર',
      ],
      {
        choice: {
          name: ['Make it', 'किसके साथ', 'શેની સાથે'],
          options: [
            { name: ['Vegetables', 'सब्ज़ियाँ', 'શાકભાજી'], price: 219 },
            { name: ['Egg', 'अंडा', 'ઈંડું'], price: 249, food: 'egg' },
            { name: ['Chicken', 'चिकन', 'ચિકન'], price: 279, food: 'non-vegetarian' },
          ],
        },
        addons: ['spice'],
        allergens: ['gluten', 'soy'],
      },
    ),
    veg(
      'leaf/dumpling',
      179,
      ['Garden Momos', 'वेज मोमो', 'વેજ મોમો'],
      [
        'Steamed parcels of cabbage and tofu, fiery red chutney',
        'पत्तागोभी और टोफ़ू के भाप में पके मोमो, लाल चटनी',
        'કોબી અને ટોફુના વરાળે બાફેલા મોમો, લાલ ચટણી',
      ],
      { addons: ['dips'], allergens: ['gluten', 'soy'], amount: [8, 'pieces'], badges: ['loved'] },
    ),
    meat(
      'dumpling+dumpling',
      209,
      ['Pan-Fried Chicken Momos', 'पैन-फ़्राइड चिकन मोमो', 'પેન-ફ્રાઇડ ચિકન મોમો'],
      [
        'Crisp below, soft above, sesame chilli oil all over',
        'नीचे करारे, ऊपर नरम, तिल-मिर्च के तेल में',
        'નીચે ક્રિસ્પી, ઉપર નરમ, તલ-મરચાંના તેલમાં',
      ],
      { addons: ['dips'], allergens: ['gluten', 'soy'], amount: [8, 'pieces'], badges: ['spicy'] },
    ),
    meat(
      'fried-shrimp',
      349,
      ['Prawn Tempura', 'झींगा टेम्पुरा', 'ઝીંગા ટેમ્પુરા'],
      ['Ice-cold batter, very hot oil, lemon salt', 'ठंडा घोल, बहुत गरम तेल और नींबू नमक', 'ઠંડું ખીરું, ખૂબ ગરમ તેલ અને લીંબુ મીઠું'],
      { allergens: ['seafood', 'gluten'], amount: [6, 'pieces'] },
    ),
    veg(
      'sushi',
      299,
      ['Avocado Crunch Roll', 'एवोकाडो क्रंच रोल', 'એવોકાડો ક્રંચ રોલ'],
      [
        'Avocado, cucumber and toasted sesame, eight pieces',
        'एवोकाडो, खीरा और भुने तिल, आठ टुकड़े',
        'એવોકાડો, કાકડી અને શેકેલા તલ, આઠ ટુકડા',
      ],
      { allergens: ['soy'], amount: [8, 'pieces'], badges: ['new'] },
    ),
    meat(
      'bento-box',
      429,
      ['Teriyaki Bento', 'तेरियाकी बेंतो', 'તેરિયાકી બેન્ટો'],
      [
        'Glazed chicken, rice, pickles and something sweet',
        'तेरियाकी सॉस वाला चिकन, चावल, अचार और कुछ मीठा',
        'તેરિયાકી સોસવાળું ચિકન, ભાત, અથાણું અને કંઈક ગળ્યું',
      ],
      { allergens: ['soy', 'gluten'], serves: 1, calories: 740, memberPrice: 379 },
    ),
  ],
};
