import { type Category, meat, veg } from './dishes.ts';

export const bowls: Category = {
  id: 16,
  name: ['Bowls & Salads', 'बाउल और सलाद', 'બાઉલ અને સલાડ'],
  picture: 'salad',
  background: 'mint',
  dishes: [
    veg(
      'avocado',
      289,
      ['Avocado Quinoa Bowl', 'एवोकाडो क्विनोआ बाउल', 'એવોકાડો કિનોઆ બાઉલ'],
      [
        'Warm quinoa, avocado, roast chickpeas and green goddess dressing',
        'गरम क्विनोआ, एवोकाडो, भुने चने और हरी ड्रेसिंग',
        'ગરમ કિનોઆ, એવોકાડો, શેકેલા ચણા અને લીલું ડ્રેસિંગ',
      ],
      { badges: ['new'], calories: 410, allergens: ['nuts'] },
    ),
    veg(
      'salad',
      199,
      ['Rainbow Slaw', 'रेनबो स्लॉ', 'રેઇન્બો સ્લો'],
      [
        'Seven vegetables cut fine, tamarind dressing, peanuts',
        'सात बारीक कटी सब्ज़ियाँ, इमली की ड्रेसिंग और मूँगफली',
        'સાત ઝીણાં સમારેલાં શાક, આંબલીનું ડ્રેસિંગ અને સીંગ',
      ],
      { calories: 240, allergens: ['nuts'] },
    ),
    veg(
      'watermelon',
      229,
      ['Watermelon & Feta', 'तरबूज़ और फ़ेटा', 'તરબૂચ અને ફેટા'],
      [
        'Cold watermelon, salty feta, mint and black salt',
        'ठंडा तरबूज़, नमकीन फ़ेटा, पुदीना और काला नमक',
        'ઠંડું તરબૂચ, ખારું ફેટા, ફુદીનો અને સંચળ',
      ],
      { calories: 210, allergens: ['milk'] },
    ),
    meat(
      'honey/salad',
      279,
      ['Grilled Chicken Caesar', 'ग्रिल्ड चिकन सीज़र', 'ગ્રિલ્ડ ચિકન સીઝર'],
      [
        'Crisp leaves, grilled chicken, garlic croutons, parmesan snow',
        'कुरकुरे पत्ते, ग्रिल्ड चिकन, लहसुनी ब्रेड और पार्मेज़ान',
        'કરકરાં પાન, ગ્રિલ્ડ ચિકન, લસણિયા બ્રેડ અને પાર્મેઝાન',
      ],
      { calories: 430, allergens: ['milk', 'egg', 'gluten'], badges: ['loved'] },
    ),
    veg(
      'mango',
      209,
      ['Raw Mango Sprout Bowl', 'कच्चे आम का स्प्राउट बाउल', 'કાચી કેરી અને ફણગાવેલા મગનો બાઉલ'],
      [
        'Moong sprouts, raw mango, coconut and curry leaf',
        'अंकुरित मूँग, कच्चा आम, नारियल और करी पत्ता',
        'ફણગાવેલા મગ, કાચી કેરી, નારિયેળ અને મીઠો લીમડો',
      ],
      { calories: 260 },
    ),
    veg(
      'tomato/pot',
      169,
      ['Roast Tomato Soup', 'भुने टमाटर का सूप', 'શેકેલાં ટામેટાંનો સૂપ'],
      [
        'Slow-roasted tomatoes, basil oil and a cheese toast',
        'धीमे भुने टमाटर, तुलसी का तेल और चीज़ टोस्ट',
        'ધીમે શેકેલાં ટામેટાં, તુલસીનું તેલ અને ચીઝ ટોસ્ટ',
      ],
      { calories: 220, allergens: ['milk', 'gluten'], amount: [300, 'ml'] },
    ),
  ],
};
