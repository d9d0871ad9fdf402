import { type Category, egg, meat, sizes, veg } from './dishes.ts';

export const burgers: Category = {
  id: 11,
  about: ['Ground fresh, grilled hard, stacked high', 'ताज़ी पैटी, तेज़ आँच पर ग्रिल की हुई', 'તાજી પૅટી, તેજ આંચે ગ્રિલ કરેલી'],
  name: ['Burgers & Subs', 'बर्गर और सैंडविच', 'બર્ગર અને સેન્ડવિચ'],
  picture: 'burger',
  background: 'tomato',
  hasLargePictures: true,
  dishes: [
    veg(
      'burger',
      219,
      ['Smoky Paneer Burger', 'स्मोकी पनीर बर्गर', 'સ્મોકી પનીર બર્ગર'],
      [
        'Charred paneer, chilli mayo and pickled onions in a butter bun',
        'भुना पनीर, चिली मेयो और अचारी प्याज़, मक्खन वाले बन में',
        'શેકેલું પનીર, ચીલી મેયો અને અથાણાંવાળી ડુંગળી, બટર બનમાં',
      ],
      {
        badges: ['chef'],
        addons: ['burgerExtras', 'dips'],
        allergens: ['gluten', 'milk'],
        calories: 610,
        wasPrice: 249,
        goesWith: ['Bhajiya Onion Rings', 'Mint Lime Soda', 'Loaded Potato Skins'],
      },
    ),
    meat(
      'rose/burger',
      259,
      ['Fiery Fried Chicken Burger', 'तीखा फ्राइड चिकन बर्गर', 'તીખું ફ્રાઇડ ચિકન બર્ગર'],
      [
        'Buttermilk chicken, ghost-pepper honey and crunchy slaw',
        'छाछ में पका चिकन, तीखा शहद और कुरकुरा सलाद',
        'છાશમાં પલાળેલું ચિકન, તીખું મધ અને કરકરું સલાડ',
      ],
      {
        choice: {
          name: ['Patties', 'पैटी', 'પૅટી'],
          options: [
            { name: ['Single', 'एक', 'એક'], price: 259 },
            { name: ['Double', 'दो', 'બે'], price: 349 },
          ],
        },
        badges: ['spicy', 'loved'],
        addons: ['spice', 'burgerExtras', 'dips'],
        allergens: ['gluten', 'milk', 'egg'],
        calories: 720,
      },
    ),
    meat(
      'honey/burger+burger',
      329,
      ['Double Cheese Lamb Burger', 'डबल चीज़ लैम्ब बर्गर', 'ડબલ ચીઝ લેમ્બ બર્ગર'],
      [
        'Two lamb patties, aged cheddar and slow-cooked onions',
        'दो लैम्ब पैटी, एज्ड चेडर और धीमे पके प्याज़',
        'બે લેમ્બ પૅટી, એજ્ડ ચેડર અને ધીમે રાંધેલી ડુંગળી',
      ],
      { memberPrice: 289, addons: ['burgerExtras'], allergens: ['gluten', 'milk'], calories: 890 },
    ),
    veg(
      'leaf/burger',
      179,
      ['Garden Crunch Burger', 'गार्डन क्रंच बर्गर', 'ગાર્ડન ક્રંચ બર્ગર'],
      [
        'Crisp potato and pea patty, mint chutney, cool cucumber',
        'आलू-मटर की कुरकुरी टिक्की, पुदीना चटनी और ठंडा खीरा',
        'બટાકા-વટાણાની ક્રિસ્પી ટિક્કી, ફુદીનાની ચટણી, ઠંડી કાકડી',
      ],
      { addons: ['burgerExtras', 'dips'], allergens: ['gluten'], calories: 480 },
    ),
    meat(
      'hot-dog',
      199,
      ['Chilli Cheese Dog', 'चिली चीज़ डॉग', 'ચીલી ચીઝ ડોગ'],
      [
        'Smoked chicken sausage under melted cheese and green chilli',
        'पिघले चीज़ और हरी मिर्च के नीचे स्मोक्ड चिकन सॉसेज',
        'ઓગળેલા ચીઝ અને લીલા મરચાં નીચે સ્મોક્ડ ચિકન સોસેજ',
      ],
      { badges: ['spicy'], addons: ['dips'], allergens: ['gluten', 'milk'], calories: 530 },
    ),
    veg(
      'sandwich',
      149,
      ['Bombay Masala Toastie', 'बॉम्बे मसाला टोस्टी', 'બોમ્બે મસાલા ટોસ્ટી'],
      [
        'Spiced potato, beetroot and cheese, pressed until golden',
        'मसालेदार आलू, चुकंदर और चीज़, सुनहरा होने तक सिका',
        'મસાલેદાર બટાકા, બીટ અને ચીઝ, સોનેરી થાય ત્યાં સુધી શેકેલું',
      ],
      { choice: sizes(149, 199), badges: ['loved'], allergens: ['gluten', 'milk'], calories: 420 },
    ),
    egg(
      'bagel',
      189,
      ['Sunny Side Bagel', 'सनी साइड बेगल', 'સની સાઇડ બેગલ'],
      [
        'A soft fried egg, chive cream cheese and black pepper',
        'नरम फ्राइड अंडा, चाइव क्रीम चीज़ और काली मिर्च',
        'નરમ ફ્રાઇડ ઈંડું, ચાઇવ ક્રીમ ચીઝ અને કાળા મરી',
      ],
      { allergens: ['gluten', 'milk', 'egg'], calories: 460, goesWith: ['Cutting Chai', 'Sea Salt Cookie'] },
    ),
  ],
};
