import { type Category, egg, veg } from './dishes.ts';

export const desserts: Category = {
  id: 19,
  name: ['Sweet Endings', 'डेज़र्ट', 'ડેઝર્ટ'],
  picture: 'ice-cream',
  background: 'plum',
  hasLargePictures: true,
  dishes: [
    egg(
      'chocolate',
      189,
      ['Molten Chocolate Cake', 'मोल्टन चॉकलेट केक', 'મોલ્ટન ચોકલેટ કેક'],
      ['Break it open and wait for the river', 'इसे तोड़िए और चॉकलेट की नदी देखिए', 'તોડો અને ચોકલેટની નદી જુઓ'],
      { badges: ['loved', 'chef'], addons: ['sprinkles'], allergens: ['gluten', 'milk', 'egg'], calories: 480 },
    ),
    egg(
      'rose/shortcake',
      179,
      ['Strawberry Shortcake', 'स्ट्रॉबेरी शॉर्टकेक', 'સ્ટ્રોબેરી શોર્ટકેક'],
      [
        'Mahabaleshwar strawberries and cloud-light cream',
        'महाबलेश्वर की स्ट्रॉबेरी और बादल-सी हल्की क्रीम',
        'મહાબળેશ્વરની સ્ટ્રોબેરી અને વાદળ જેવી હળવી ક્રીમ',
      ],
      { allergens: ['gluten', 'milk', 'egg'] },
    ),
    egg(
      'custard',
      149,
      ['Saffron Caramel Custard', 'केसर कैरेमल कस्टर्ड', 'કેસર કેરેમલ કસ્ટર્ડ'],
      ['It wobbles, it shines, it disappears', 'हिलता है, चमकता है और ग़ायब हो जाता है', 'હલે છે, ચમકે છે અને ગાયબ થઈ જાય છે'],
      { allergens: ['milk', 'egg'] },
    ),
    veg(
      'ice-cream',
      199,
      ['Alphonso Kulfi Sundae', 'हापुस कुल्फ़ी संडे', 'હાફૂસ કુલ્ફી સન્ડે'],
      [
        'Slow-churned kulfi, mango pulp and pistachio praline',
        'धीमे जमी कुल्फ़ी, आम का गूदा और पिस्ता प्रालीन',
        'ધીમે જમાવેલી કુલ્ફી, કેરીનો રસ અને પિસ્તા પ્રાલીન',
      ],
      {
        choice: {
          name: ['Scoops', 'स्कूप', 'સ્કૂપ'],
          options: [
            { name: ['One', 'एक', 'એક'], price: 199 },
            { name: ['Two', 'दो', 'બે'], price: 289 },
          ],
        },
        badges: ['new'],
        addons: ['sprinkles'],
        allergens: ['milk', 'nuts'],
      },
    ),
    veg(
      'shaved-ice',
      89,
      ['Kala Khatta Gola', 'काला खट्टा गोला', 'કાલા ખટ્ટા ગોળો'],
      [
        'Shaved ice, jamun syrup and a pinch of black salt',
        'घिसी बर्फ़, जामुन का शरबत और चुटकी भर काला नमक',
        'છીણેલો બરફ, જાંબુનું શરબત અને ચપટી સંચળ',
      ],
      { isAddition: true },
    ),
    veg(
      'doughnut',
      119,
      ['Gulkand Doughnut', 'गुलकंद डोनट', 'ગુલકંદ ડોનટ'],
      [
        'Filled with rose-petal jam, glazed and sprinkled',
        'गुलाब की पंखुड़ियों का मुरब्बा भरा, ऊपर चमकीली परत',
        'ગુલાબની પાંખડીનો મુરબ્બો ભરેલું, ઉપર ચમકતું પડ',
      ],
      { allergens: ['gluten', 'milk'] },
    ),
    veg(
      'pie',
      169,
      ['Shimla Apple Pie', 'शिमला ऐपल पाई', 'શિમલા એપલ પાઇ'],
      ['Cinnamon apples under a sugar-crusted lid', 'चीनी की परत के नीचे दालचीनी वाले सेब', 'ખાંડના પડ નીચે તજવાળાં સફરજન'],
      { allergens: ['gluten', 'milk'] },
    ),
    veg(
      'cookie+cookie',
      79,
      ['Sea Salt Cookie', 'सी सॉल्ट कुकी', 'સી સોલ્ટ કૂકી'],
      [
        'Warm, as big as your hand, with dark chocolate chunks',
        'गरम, हथेली जितनी बड़ी, डार्क चॉकलेट के टुकड़ों वाली',
        'ગરમ, હથેળી જેટલી મોટી, ડાર્ક ચોકલેટના ટુકડાવાળી',
      ],
      { allergens: ['gluten', 'milk'], isAddition: true },
    ),
    veg(
      'cocoa/cookie',
      59,
      ['Cookie for Your Cup', 'आपके कप के साथ कुकी', 'તમારા કપ સાથે કૂકી'],
      [
        'Choose a drink, and it comes on the saucer',
        'कोई पेय चुनिए, यह तश्तरी पर आएगी',
        'કોઈ પીણું પસંદ કરો, આ રકાબી પર આવશે',
      ],
      { allergens: ['gluten', 'milk'], partnersFrom: 20 },
    ),
  ],
};
