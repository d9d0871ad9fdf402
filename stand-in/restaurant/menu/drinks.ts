import { type Category, sizes, veg } from './dishes.ts';

export const drinks: Category = {
  id: 20,
  name: ['Drinks', 'पेय', 'પીણાં'],
  picture: 'tropical-drink',
  background: 'mint',
  // If a category has sections, its screen only lists the dishes in them. Guests can find this drink by searching, and
  // on the cart screen.
  dishes: [
    veg(
      'leaf/soft-drink',
      49,
      ['Lime Water', 'नींबू पानी', 'લીંબુ પાણી'],
      ['A tall glass, not too sweet', 'बड़ा गिलास, कम मीठा', 'મોટો ગ્લાસ, ઓછું ગળ્યું'],
      { isAddition: true, amount: [400, 'ml'] },
    ),
  ],
  sections: [
    {
      name: ['Cold', 'ठंडा', 'ઠંડું'],
      dishes: [
        veg(
          'honey/milk',
          129,
          ['Alphonso Lassi', 'हापुस लस्सी', 'હાફૂસ લસ્સી'],
          ['Thick, golden and served with a spoon', 'गाढ़ी, सुनहरी, चम्मच के साथ', 'ઘટ્ટ, સોનેરી, ચમચી સાથે'],
          { choice: sizes(129, 169), allergens: ['milk'], badges: ['loved'], isAddition: true, amount: [300, 'ml'] },
        ),
        veg(
          'soft-drink',
          79,
          ['Mint Lime Soda', 'पुदीना नींबू सोडा', 'ફુદીના લીંબુ સોડા'],
          ['Sweet, salted or both, always fizzy', 'मीठा, नमकीन या दोनों, हमेशा फ़िज़ी', 'મીઠી, ખારી કે બંને, હંમેશાં ફીણવાળી'],
          {
            choice: {
              name: ['Taste', 'स्वाद', 'સ્વાદ'],
              options: [
                { name: ['Sweet', 'मीठा', 'મીઠી'], price: 79 },
                { name: ['Salted', 'नमकीन', 'ખારી'], price: 79 },
                { name: ['Both', 'दोनों', 'બંને'], price: 79 },
              ],
            },
            isAddition: true,
          },
        ),
        veg(
          'coconut',
          119,
          ['Tender Coconut Cooler', 'नारियल पानी कूलर', 'નાળિયેર પાણી કૂલર'],
          [
            'Straight from the shell, basil seeds and ice',
            'सीधे नारियल से, सब्जा और बर्फ़ के साथ',
            'સીધું નાળિયેરમાંથી, તકમરિયાં અને બરફ સાથે',
          ],
        ),
        veg(
          'rose/bubble-tea',
          179,
          ['Rose Bubble Tea', 'रोज़ बबल टी', 'રોઝ બબલ ટી'],
          [
            'Rose milk, black pearls and a very wide straw',
            'गुलाब वाला दूध, काले मोती और चौड़ी स्ट्रॉ',
            'ગુલાબવાળું દૂધ, કાળાં મોતી અને પહોળી સ્ટ્રો',
          ],
          { addons: ['milk'], allergens: ['milk'], badges: ['new'] },
        ),
        veg(
          'tropical-drink',
          159,
          ['Sabarmati Sunset', 'साबरमती सनसेट', 'સાબરમતી સનસેટ'],
          [
            'Orange, pineapple and pomegranate in three layers',
            'संतरा, अनानास और अनार, तीन परतों में',
            'નારંગી, અનાનસ અને દાડમ, ત્રણ પડમાં',
          ],
        ),
      ],
    },
    {
      name: ['Hot', 'गरम', 'ગરમ'],
      dishes: [
        veg(
          'tea',
          49,
          ['Cutting Chai', 'कटिंग चाय', 'કટિંગ ચા'],
          [
            'Half a glass of ginger, cardamom and gossip',
            'आधा गिलास अदरक, इलायची और गपशप',
            'અડધો ગ્લાસ આદું, એલચી અને ગપસપ',
          ],
          { addons: ['milk'], allergens: ['milk'], badges: ['loved'], amount: [120, 'ml'] },
        ),
        veg(
          'cocoa/coffee',
          89,
          ['Filter Coffee', 'फ़िल्टर कॉफ़ी', 'ફિલ્ટર કોફી'],
          ['Poured from a height, the way it should be', 'ऊँचाई से उँडेली, जैसी होनी चाहिए', 'ઊંચેથી રેડેલી, જેવી હોવી જોઈએ'],
          { choice: sizes(89, 119), addons: ['milk'], allergens: ['milk'] },
        ),
        veg(
          'rose/coffee',
          149,
          ['Spiced Hot Chocolate', 'मसालेदार हॉट चॉकलेट', 'મસાલેદાર હોટ ચોકલેટ'],
          [
            'Dark chocolate, cinnamon and a pinch of chilli',
            'डार्क चॉकलेट, दालचीनी और चुटकी भर मिर्च',
            'ડાર્ક ચોકલેટ, તજ અને ચપટી મરચું',
          ],
          { addons: ['milk', 'sprinkles'], allergens: ['milk'] },
        ),
      ],
    },
  ],
};
