import { type Category, egg, veg } from './dishes.ts';

/** Sold in pairs. The cheaper dish of each pair is free. */
export const treats: Category = {
  id: 21,
  about: ['Take two. The smaller one is on us.', 'दो लीजिए। सस्ता वाला हमारी तरफ़ से।', 'બે લો. સસ્તું અમારા તરફથી.'],
  name: ['Two for One', 'एक पर एक मुफ़्त', 'એક પર એક મફત'],
  picture: 'cupcake',
  background: 'rose',
  dishes: [
    egg(
      'cupcake',
      129,
      ['Rose Cupcake', 'गुलाब कपकेक', 'ગુલાબ કપકેક'],
      ['A swirl of rose cream with a pistachio heart', 'गुलाब की क्रीम, अंदर पिस्ता', 'ગુલાબની ક્રીમ, અંદર પિસ્તા'],
      { allergens: ['gluten', 'milk', 'nuts'] },
    ),
    veg(
      'cocoa/doughnut',
      99,
      ['Jaggery Doughnut', 'गुड़ डोनट', 'ગોળ ડોનટ'],
      ['Warm, dark and dusted with cardamom', 'गरम, गहरे रंग का और इलायची से महका', 'ગરમ, ઘેરું અને એલચીથી મહેકતું'],
      { allergens: ['gluten', 'milk'] },
    ),
    veg(
      'honey/croissant',
      119,
      ['Date Croissant', 'खजूर क्रॉसाँ', 'ખજૂર ક્રોસાં'],
      ['Forty layers around soft dates', 'नरम खजूर के चारों ओर चालीस परतें', 'નરમ ખજૂર ફરતે ચાળીસ પડ'],
      { allergens: ['gluten', 'milk'] },
    ),
    egg(
      'cocoa/cookie',
      79,
      ['Chai Spice Cookie', 'चाय मसाला कुकी', 'ચા મસાલા કૂકી'],
      ['Crisp at the edge, chewy at heart', 'किनारे से करारी, बीच से नरम', 'કિનારે કરકરી, વચ્ચે નરમ'],
      { allergens: ['gluten', 'milk', 'egg'] },
    ),
  ],
};
