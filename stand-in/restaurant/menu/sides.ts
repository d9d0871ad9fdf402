import { type Category, meat, sizes, veg } from './dishes.ts';

export const sides: Category = {
  id: 18,
  name: ['Sides & Sharers', 'साइड्स और शेयरिंग', 'સાઇડ્સ અને શેરિંગ'],
  picture: 'fries',
  background: 'rose',
  dishes: [
    veg(
      'fries',
      129,
      ['Peri-Peri Fries', 'पेरी-पेरी फ्राइज़', 'પેરી-પેરી ફ્રાઇઝ'],
      [
        'Double-fried, dusted while hot, gone in minutes',
        'दो बार तले, गरमागरम मसाले में, मिनटों में ख़त्म',
        'બે વાર તળેલી, ગરમાગરમ મસાલામાં, મિનિટોમાં ખતમ',
      ],
      { choice: sizes(129, 179), addons: ['dips'], badges: ['loved'], isAddition: true },
    ),
    veg(
      'baguette',
      169,
      ['Garlic Pull-Apart Bread', 'गार्लिक पुल-अपार्ट ब्रेड', 'ગાર્લિક પુલ-અપાર્ટ બ્રેડ'],
      ['Cheese and garlic butter in every fold', 'हर परत में चीज़ और लहसुनी मक्खन', 'દરેક પડમાં ચીઝ અને લસણિયું માખણ'],
      { allergens: ['gluten', 'milk'], addons: ['dips'], serves: 2 },
    ),
    meat(
      'poultry-leg+poultry-leg',
      269,
      ['Sticky Honey Wings', 'स्टिकी हनी विंग्स', 'સ્ટિકી હની વિંગ્સ'],
      [
        'Glazed three times. Ask for extra napkins',
        'तीन बार शहद में लिपटे। नैपकिन ज़्यादा माँगिए',
        'ત્રણ વાર મધમાં લપેટેલી. નેપકિન વધારે માગજો',
      ],
      {
        choice: {
          name: ['Pieces', 'टुकड़े', 'ટુકડા'],
          options: [
            { name: ['Six', 'छह', 'છ'], price: 269 },
            { name: ['Twelve', 'बारह', 'બાર'], price: 479 },
          ],
        },
        addons: ['spice', 'dips'],
        badges: ['chef'],
        allergens: ['soy'],
      },
    ),
    veg(
      'falafel',
      139,
      ['Bhajiya Onion Rings', 'भजिया अनियन रिंग्स', 'ભજિયા અનિયન રિંગ્સ'],
      [
        'Gram-flour batter, ajwain and a paper cone',
        'बेसन का घोल, अजवाइन और काग़ज़ का कोन',
        'ચણાના લોટનું ખીરું, અજમો અને કાગળનો કોન',
      ],
      { addons: ['dips'] },
    ),
    veg(
      'potato',
      189,
      ['Loaded Potato Skins', 'लोडेड पोटैटो स्किन्स', 'લોડેડ પોટેટો સ્કિન્સ'],
      [
        'Crisp skins, molten cheese, jalapeño and sour cream',
        'करारे आलू, पिघला चीज़, हलपीनो और सावर क्रीम',
        'ક્રિસ્પી બટાકા, ઓગળેલું ચીઝ, હલપીનો અને સાવર ક્રીમ',
      ],
      { allergens: ['milk'], amount: [6, 'pieces'] },
    ),
    veg(
      'sweet-potato',
      129,
      ['Charcoal Sweet Potato', 'कोयले पर भुना शकरकंद', 'કોલસા પર શેકેલું શક્કરિયું'],
      [
        'Straight from the embers, lime, chilli and chaat masala',
        'सीधे अंगारों से, नींबू, मिर्च और चाट मसाला',
        'સીધું અંગારા પરથી, લીંબુ, મરચું અને ચાટ મસાલો',
      ],
      { calories: 190 },
    ),
    veg(
      'fondue',
      549,
      ['Cheese Fondue for Two', 'दो के लिए चीज़ फ़ॉन्ड्यू', 'બે માટે ચીઝ ફોન્ડ્યુ'],
      [
        'Three cheeses over a small flame, bread to dip',
        'छोटी लौ पर तीन चीज़, डुबाने के लिए ब्रेड',
        'નાની જ્યોત પર ત્રણ ચીઝ, બોળવા માટે બ્રેડ',
      ],
      { allergens: ['milk', 'gluten'], serves: 2, wasPrice: 599 },
    ),
  ],
};
