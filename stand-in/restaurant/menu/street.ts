import { type Category, meat, veg } from './dishes.ts';

export const street: Category = {
  id: 14,
  name: ['Street Bites', 'स्ट्रीट बाइट्स', 'સ્ટ્રીટ બાઇટ્સ'],
  picture: 'taco',
  background: 'leaf',
  dishes: [
    veg(
      'burrito',
      169,
      ['Paneer Kathi Roll', 'पनीर काठी रोल', 'પનીર કાઠી રોલ'],
      [
        'Flaky paratha, tandoori paneer and a squeeze of lime',
        'परतदार पराठा, तंदूरी पनीर और नींबू की कुछ बूँदें',
        'પડવાળો પરાઠો, તંદૂરી પનીર અને લીંબુનાં ટીપાં',
      ],
      { addons: ['spice', 'dips'], allergens: ['gluten', 'milk'], badges: ['loved'], calories: 430 },
    ),
    meat(
      'tomato/burrito',
      199,
      ['Chicken Kathi Roll', 'चिकन काठी रोल', 'ચિકન કાઠી રોલ'],
      [
        'Chicken tikka, egg-washed paratha and onion salad',
        'चिकन टिक्का, अंडे वाला पराठा और प्याज़ का सलाद',
        'ચિકન ટિક્કા, ઈંડાવાળો પરાઠો અને ડુંગળીનું સલાડ',
      ],
      { addons: ['spice', 'dips'], allergens: ['gluten', 'egg'], calories: 470 },
    ),
    veg(
      'tomato/pot',
      159,
      ['Juhu Pav Bhaji', 'जुहू पाव भाजी', 'જુહુ પાઉં ભાજી'],
      [
        'Mashed vegetables, plenty of butter, two toasted pavs',
        'मसली सब्ज़ियाँ, ढेर सारा मक्खन और दो सिके पाव',
        'છૂંદેલાં શાક, ખૂબ બધું માખણ અને બે શેકેલા પાઉં',
      ],
      { addons: ['spice'], allergens: ['gluten', 'milk'], badges: ['loved'], serves: 1 },
    ),
    veg(
      'honey/sandwich',
      89,
      ['Kutchi Dabeli', 'कच्छी दाबेली', 'કચ્છી દાબેલી'],
      [
        'Sweet and spicy potato masala, pomegranate and roasted peanuts',
        'मीठा-तीखा मसाला, अनार के दाने और भुनी मूँगफली',
        'મીઠો-તીખો મસાલો, દાડમના દાણા અને શેકેલી સીંગ',
      ],
      { allergens: ['gluten', 'nuts'], amount: [2, 'pieces'], badges: ['new'] },
    ),
    veg(
      'taco',
      189,
      ['Crisp Rajma Tacos', 'करारे राजमा टैको', 'ક્રિસ્પી રાજમા ટાકો'],
      [
        'Smoky kidney beans, raw mango salsa and sour cream',
        'स्मोकी राजमा, कच्चे आम का साल्सा और सावर क्रीम',
        'સ્મોકી રાજમા, કાચી કેરીનો સાલ્સા અને સાવર ક્રીમ',
      ],
      { addons: ['dips'], allergens: ['gluten', 'milk'], amount: [3, 'pieces'] },
    ),
    veg(
      'stuffed-flatbread',
      199,
      ['Falafel Pocket', 'फ़लाफ़ल पॉकेट', 'ફલાફલ પોકેટ'],
      [
        'Herb-green falafel, tahini and pickled turnip',
        'हर्ब्स वाले हरे फ़लाफ़ल, ताहिनी और अचारी शलजम',
        'હર્બ્સવાળા લીલા ફલાફલ, તાહિની અને અથાણાંવાળું સલગમ',
      ],
      { addons: ['dips'], allergens: ['gluten'] },
    ),
    veg(
      'corn',
      119,
      ['Masala Corn Cup', 'मसाला कॉर्न कप', 'મસાલા કોર્ન કપ'],
      [
        'Sweet corn, butter, chilli and lime, shaken to order',
        'स्वीट कॉर्न, मक्खन, मिर्च और नींबू, तुरंत मिलाकर',
        'સ્વીટ કોર્ન, માખણ, મરચું અને લીંબુ, તરત મેળવીને',
      ],
      { allergens: ['milk'], isAddition: true, amount: [200, 'g'] },
    ),
  ],
};
