import { type Category, egg, veg } from './dishes.ts';

export const breakfast: Category = {
  id: 17,
  about: [
    'From seven in the morning, for early birds and late risers',
    'सुबह सात बजे से, जल्दी और देर से उठने वालों के लिए',
    'સવારે સાતથી, વહેલા અને મોડા ઊઠનારાં માટે',
  ],
  name: ['Breakfast till Noon', 'दोपहर तक नाश्ता', 'બપોર સુધી નાસ્તો'],
  picture: 'pancakes',
  background: 'peach',
  hours: ['07:00:00', '12:00:00'],
  dishes: [
    egg(
      'pancakes',
      219,
      ['Honey Butter Pancakes', 'हनी बटर पैनकेक', 'હની બટર પેનકેક'],
      [
        'A tall stack, whipped honey butter, sea salt',
        'एक के ऊपर एक पैनकेक, शहद वाला मक्खन और समुद्री नमक',
        'ઊંચો થપ્પો, મધવાળું માખણ અને દરિયાઈ મીઠું',
      ],
      { allergens: ['gluten', 'milk', 'egg'], badges: ['loved'], addons: ['sprinkles'], calories: 590 },
    ),
    egg(
      'waffle',
      239,
      ['Blueberry Waffle', 'ब्लूबेरी वॉफ़ल', 'બ્લુબેરી વોફલ'],
      [
        'Crisp at the corners, warm berries, vanilla cream',
        'किनारों से करारा, गरम बेरी और वनीला क्रीम',
        'કિનારીએ ક્રિસ્પી, ગરમ બેરી અને વેનીલા ક્રીમ',
      ],
      { allergens: ['gluten', 'milk', 'egg'], addons: ['sprinkles'] },
    ),
    egg(
      'fried-egg',
      149,
      ['Masala Omelette', 'मसाला ऑमलेट', 'મસાલા ઓમલેટ'],
      [
        'Three eggs, green chilli, coriander and buttered toast',
        'तीन अंडे, हरी मिर्च, हरा धनिया और मक्खन टोस्ट',
        'ત્રણ ઈંડાં, લીલાં મરચાં, કોથમીર અને બટર ટોસ્ટ',
      ],
      { allergens: ['egg', 'gluten', 'milk'], addons: ['spice'] },
    ),
    veg(
      'croissant',
      139,
      ['Butter Croissant', 'बटर क्रॉसाँ', 'બટર ક્રોસાં'],
      [
        'Twenty-seven layers, baked at six every morning',
        'सत्ताईस परतें, रोज़ सुबह छह बजे पकी',
        'સત્તાવીસ પડ, રોજ સવારે છ વાગ્યે શેકેલું',
      ],
      { allergens: ['gluten', 'milk'], isAddition: true },
    ),
    veg(
      'banana',
      159,
      ['Banana Oat Porridge', 'केला ओट्स दलिया', 'કેળાં ઓટ્સ પોરીજ'],
      [
        'Creamy oats, jaggery, banana and toasted almonds',
        'मलाईदार ओट्स, गुड़, केला और भुने बादाम',
        'મલાઈદાર ઓટ્સ, ગોળ, કેળું અને શેકેલી બદામ',
      ],
      { allergens: ['milk', 'nuts'], calories: 330 },
    ),
    egg(
      'bread',
      169,
      ['Irani Akuri on Toast', 'ईरानी अकूरी टोस्ट', 'ઈરાની અકૂરી ટોસ્ટ'],
      [
        'Soft-scrambled eggs the Parsi way, on brun bread',
        'पारसी अंदाज़ के नरम अंडे, ब्रुन ब्रेड पर',
        'પારસી રીતનાં નરમ ઈંડાં, બ્રુન બ્રેડ પર',
      ],
      { allergens: ['egg', 'gluten', 'milk'], badges: ['chef'] },
    ),
  ],
};
