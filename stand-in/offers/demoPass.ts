import type { StoredPass } from './passes.ts';

export const demoPass: StoredPass = {
  id: 7,
  price: 199,
  membership_worth: 1200,
  name: ['Yearly Pass', 'साल भर का पास', 'વાર્ષિક પાસ'],
  membership_statements: [
    ['15 vouchers for a whole year', 'पूरे साल के लिए 15 वाउचर', 'આખા વર્ષ માટે 15 વાઉચર'],
    ['At all our outlets', 'हमारे सभी आउटलेट पर', 'અમારા બધા આઉટલેટ પર'],
    ['Pays for itself with the second order', 'दूसरे ऑर्डर में ही वसूल', 'બીજા ઑર્ડરમાં જ વસૂલ'],
  ],
  offer_statements: [
    ['₹100 off, four times', '₹100 की छूट, चार बार', '₹100 છૂટ, ચાર વાર'],
    ['Free delivery, six times', 'मुफ़्त डिलीवरी, छह बार', 'મફત ડિલિવરી, છ વાર'],
    ['A saffron custard on us, three times', 'केसर कस्टर्ड हमारी ओर से, तीन बार', 'કેસર કસ્ટર્ડ અમારા તરફથી, ત્રણ વાર'],
    ['25% off at the table, twice', 'डाइन इन पर 25% की छूट, दो बार', 'ડાઇન ઇન પર 25% છૂટ, બે વાર'],
  ],
  terms: [
    {
      question: ['How do I use a voucher?', 'वाउचर कैसे इस्तेमाल करूँ?', 'વાઉચર કેવી રીતે વાપરું?'],
      answer: [
        'Once the pass is yours, its vouchers appear with the coupons in your cart. Tap Apply on the one you want.',
        'पास मिलते ही उसके वाउचर आपके कार्ट के कूपनों में दिखते हैं। जो चाहिए उस पर "लागू करें" दबाएँ।',
        'પાસ મળતાં જ તેના વાઉચર તમારા કાર્ટના કૂપનમાં દેખાય છે. જે જોઈએ તેના પર "લાગુ કરો" દબાવો.',
      ],
    },
    {
      question: ['How long does it last?', 'यह कब तक चलता है?', 'તે ક્યાં સુધી ચાલે છે?'],
      answer: [
        'A year from the day you buy it. It does not renew automatically.',
        'ख़रीदने के दिन से एक साल। यह अपने आप रिन्यू नहीं होता।',
        'ખરીદીના દિવસથી એક વર્ષ. તે આપોઆપ રિન્યૂ થતો નથી.',
      ],
    },
    {
      question: ['Can I give it away?', 'क्या इसे किसी को दे सकते हैं?', 'શું હું તે કોઈને આપી શકું?'],
      answer: [
        'It belongs to your phone number. Bring your friends along instead.',
        'यह आपके फ़ोन नंबर से जुड़ा है। दोस्तों को साथ ले आइए।',
        'તે તમારા ફોન નંબર સાથે જોડાયેલો છે. મિત્રોને સાથે લઈ આવો.',
      ],
    },
  ],
};
