import type { RestaurantLegals } from '../../src/constants/records/outlet.ts';

export const legal: Record<string, RestaurantLegals> = {
  en: {
    about_us:
      'Grubvella began with one clay oven and a queue. Today three kitchens in two cities cook everything from scratch, every day, and still know their regulars by name.',
    contact_us:
      'Call the outlet you ordered from, or write to mailto:hello@grubvella.example and a person will answer within a day.',
    privacy_and_policy:
      'We keep your name, phone number, addresses and orders so that we can cook and deliver them. We sell none of it. To see or delete what we hold, write to mailto:privacy@grubvella.example at any time.',
    terms_and_conditions:
      'An order is accepted once the kitchen confirms it.\nPrices include packaging where the menu says so; taxes are added at the end.\nDishes may contain traces of nuts, milk, egg and gluten.\nOffers can end early when a kitchen runs out of an ingredient.',
    return_policy:
      'If something is wrong with your food, tell us within two hours. We cook it again or return your money within five working days. An order can be cancelled free of charge until the kitchen has accepted it.',
    customer_deletion_warning:
      'Your addresses, orders, cashback and memberships will be gone for good. This cannot be undone.',
  },
  hi: {
    about_us:
      'Grubvella की शुरुआत एक तंदूर और एक लंबी क़तार से हुई थी। आज दो शहरों के तीन किचन रोज़ सब कुछ ताज़ा पकाते हैं और अपने मेहमानों को नाम से जानते हैं।',
    contact_us:
      'जिस आउटलेट से ऑर्डर किया था उसे फ़ोन कीजिए, या लिखिए mailto:hello@grubvella.example पर। एक दिन के भीतर जवाब मिलेगा।',
    privacy_and_policy:
      'आपका नाम, फ़ोन नंबर, पते और ऑर्डर हम केवल खाना पकाने और पहुँचाने के लिए रखते हैं। हम इन्हें बेचते नहीं। देखने या मिटाने के लिए लिखिए mailto:privacy@grubvella.example पर।',
    terms_and_conditions:
      'किचन के पुष्टि करने पर ही ऑर्डर स्वीकार माना जाता है।\nजहाँ मेन्यू में लिखा है, वहाँ दाम में पैकिंग शामिल है; टैक्स अंत में जुड़ता है।\nखाने में मेवे, दूध, अंडे और ग्लूटेन के अंश हो सकते हैं।\nकोई सामग्री ख़त्म हो जाए तो ऑफ़र पहले बंद हो सकता है।',
    return_policy:
      'खाने में कोई कमी हो तो दो घंटे के भीतर बताइए। हम दोबारा पकाएँगे या पाँच कार्य दिवसों में पैसे लौटाएँगे। किचन के स्वीकार करने से पहले ऑर्डर मुफ़्त में रद्द हो सकता है।',
    customer_deletion_warning: 'आपके पते, ऑर्डर, कैशबैक और सदस्यताएँ हमेशा के लिए मिट जाएँगी। इसे वापस नहीं लाया जा सकता।',
  },
  gu: {
    about_us:
      'Grubvella ની શરૂઆત એક તંદૂર અને લાંબી લાઇનથી થઈ હતી. આજે બે શહેરનાં ત્રણ રસોડાં રોજ બધું તાજું રાંધે છે અને મહેમાનોને નામથી ઓળખે છે.',
    contact_us: 'જે આઉટલેટમાંથી ઑર્ડર કર્યો હોય તેને ફોન કરો, અથવા લખો mailto:hello@grubvella.example પર. એક દિવસમાં જવાબ મળશે.',
    privacy_and_policy:
      'તમારું નામ, ફોન નંબર, સરનામાં અને ઑર્ડર અમે ફક્ત રાંધવા અને પહોંચાડવા માટે રાખીએ છીએ. અમે તે વેચતા નથી. જોવા કે કાઢી નાખવા માટે લખો mailto:privacy@grubvella.example પર.',
    terms_and_conditions:
      'રસોડું પુષ્ટિ કરે પછી જ ઑર્ડર સ્વીકારાયેલો ગણાય.\nમેનુમાં લખ્યું હોય ત્યાં ભાવમાં પૅકિંગ સામેલ છે; ટેક્સ છેલ્લે ઉમેરાય છે.\nવાનગીઓમાં સૂકો મેવો, દૂધ, ઈંડાં અને ગ્લુટેનના અંશ હોઈ શકે.\nકોઈ સામગ્રી ખૂટી જાય તો ઑફર વહેલી પૂરી થઈ શકે.',
    return_policy:
      'ભોજનમાં કંઈ ખામી હોય તો બે કલાકમાં જણાવો. અમે ફરી રાંધીશું અથવા પાંચ કામકાજના દિવસમાં પૈસા પાછા આપીશું. રસોડું સ્વીકારે તે પહેલાં ઑર્ડર મફતમાં રદ થઈ શકે છે.',
    customer_deletion_warning: 'તમારાં સરનામાં, ઑર્ડર, કેશબેક અને સભ્યપદ કાયમ માટે જતાં રહેશે. આ પાછું લાવી શકાશે નહીં.',
  },
};
