import type { FaqEntry } from '../../src/constants/records/customer.ts';
import { textIn, type Texts } from '../restaurant/texts.ts';

export interface Faq {
  question: Texts;
  answer: Texts;
}

export const faqsIn = (language: string, faqs: Faq[]): FaqEntry[] =>
  faqs.map(({ question, answer }, index) => ({
    id: index + 1,
    question: textIn(language, question),
    answer: textIn(language, answer),
  }));

export const cashbackFaqs: Faq[] = [
  {
    question: ['How do I earn cashback?', 'कैशबैक कैसे मिलता है?', 'કેશબેક કેવી રીતે મળે છે?'],
    answer: [
      'You earn 5% of the price of your dishes, after discounts, on every order and bill you pay in the app.',
      'ऐप से किए हर ऑर्डर और चुकाए हर बिल पर: सभी छूट के बाद खाने की क़ीमत का 5%।',
      'ઍપથી કરેલા દરેક ઑર્ડર અને ચૂકવેલા દરેક બિલ પર: બધી છૂટ પછી વાનગીઓની કિંમતના 5%.',
    ],
  },
  {
    question: ['When can I use it?', 'इसे कब इस्तेमाल कर सकते हैं?', 'તે ક્યારે વાપરી શકું?'],
    answer: [
      'As soon as you have your food. You will then see it in your balance, and in the cart under "Apply cashback".',
      'खाना मिलते ही। फिर यह आपके बैलेंस में और कार्ट में "कैशबैक लागू करें" के नीचे दिखता है।',
      'જમવાનું મળતાં જ. પછી તે તમારા બૅલેન્સમાં અને કાર્ટમાં "કેશબેક લાગુ કરો" નીચે દેખાય છે.',
    ],
  },
  {
    question: [
      'How much of an order can it cover?',
      'ऑर्डर का कितना हिस्सा इससे चुका सकते हैं?',
      'ઑર્ડરનો કેટલો ભાગ તેનાથી ચૂકવી શકાય?',
    ],
    answer: [
      'Up to 20% of the price of your dishes for delivery, 30% for takeaway and 10% at the table.',
      'डिलीवरी पर खाने की क़ीमत का 20% तक, टेकअवे पर 30% और डाइन इन पर 10%।',
      'ડિલિવરીમાં વાનગીઓની કિંમતના 20% સુધી, ટેકઅવેમાં 30% અને ડાઇન ઇનમાં 10%.',
    ],
  },
  {
    question: ['Does it expire?', 'क्या यह एक्सपायर होता है?', 'શું તેની મુદત પૂરી થાય છે?'],
    answer: [
      'Yes, 180 days after you earned it. We always use the oldest first, so you lose as little as possible.',
      'हाँ, मिलने के 180 दिन बाद। हम हमेशा सबसे पुराना पहले इस्तेमाल करते हैं, ताकि कम से कम बेकार जाए।',
      'હા, મળ્યાના 180 દિવસ પછી. અમે હંમેશાં સૌથી જૂનું પહેલાં વાપરીએ છીએ, જેથી ઓછું નકામું જાય.',
    ],
  },
  {
    question: ['What if an order is cancelled?', 'ऑर्डर रद्द हो जाए तो?', 'ઑર્ડર રદ થાય તો?'],
    answer: [
      'The cashback that you used for it comes back to your balance at once.',
      'उसमें इस्तेमाल हुआ कैशबैक तुरंत आपके बैलेंस में लौट आता है।',
      'તેમાં વાપરેલું કેશબેક તરત તમારા બૅલેન્સમાં પાછું આવે છે.',
    ],
  },
  {
    question: ['Can I use it together with a coupon?', 'क्या इसे कूपन के साथ इस्तेमाल कर सकते हैं?', 'શું તે કૂપન સાથે વાપરી શકાય?'],
    answer: [
      'Yes. The coupon is taken off first, then your cashback.',
      'हाँ। पहले कूपन की छूट घटती है, फिर आपका कैशबैक।',
      'હા. પહેલાં કૂપનની છૂટ બાદ થાય છે, પછી તમારું કેશબેક.',
    ],
  },
  {
    question: ['Can I give it to a friend?', 'क्या इसे दोस्त को दे सकते हैं?', 'શું તે મિત્રને આપી શકું?'],
    answer: [
      'No, it belongs to your phone number. But it does pay for dishes that you share.',
      'नहीं, यह आपके फ़ोन नंबर से जुड़ा है। पर दोस्त के साथ खाने का बिल इससे ज़रूर चुका सकते हैं।',
      'ના, તે તમારા ફોન નંબર સાથે જોડાયેલું છે. પણ મિત્ર સાથે જમવાનું બિલ તેનાથી જરૂર ચૂકવી શકાય.',
    ],
  },
];
