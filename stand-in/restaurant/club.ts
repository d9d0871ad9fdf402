import type { ClubMembership } from '../../src/constants/records/customer.ts';
import type { Faq } from '../rewards/faqs.ts';
import type { Texts } from './texts.ts';

/** The restaurant's club. If `club_membership` is `null`, guests can't join. */
export interface Club {
  club_membership: ClubMembership | null;
  statements: { key: string; title: Texts; description: Texts }[];
  faqs: Faq[];
}

export const club: Club = {
  club_membership: {
    image_url: '/pictures/club.svg',
    club_membership_tiers: [
      { id: 1, club_membership_id: 1, price: 149, compare_price: 199, period: 3 },
      { id: 2, club_membership_id: 1, price: '399.00', compare_price: '799.00', period: 12 },
    ],
  },
  statements: [
    {
      key: 'membership_item_discount',
      title: ["Members' prices", 'सदस्यों के दाम', 'સભ્યોના ભાવ'],
      description: [
        'On the dishes that regulars order most',
        'उन डिश पर जो सबसे ज़्यादा मँगाई जाती हैं',
        'સૌથી વધુ મંગાવાતી વાનગીઓ પર',
      ],
    },
    {
      key: 'packaging_charge_discount',
      title: ['No packaging charge', 'पैकिंग चार्ज नहीं', 'પૅકિંગ ચાર્જ નહીં'],
      description: ['Every bag and box is on us', 'हर ऑर्डर की पैकिंग हमारी ओर से', 'દરેક ઑર્ડરનું પૅકિંગ અમારા તરફથી'],
    },
    {
      key: 'convenience_charge_discount',
      title: ['No convenience charge', 'कन्वीनियंस चार्ज नहीं', 'સુવિધા ચાર્જ નહીં'],
      description: ['One less charge on every order', 'हर ऑर्डर पर एक चार्ज कम', 'દરેક ઑર્ડર પર એક ચાર્જ ઓછો'],
    },
    {
      key: 'secret_dishes',
      title: ['Secret dishes', 'सीक्रेट मेन्यू', 'સીક્રેટ મેનુ'],
      description: [
        'A few things that only members can see and order',
        'कुछ चीज़ें जो सिर्फ़ सदस्य देख और मँगा सकते हैं',
        'થોડી વસ્તુઓ જે ફક્ત સભ્યો જોઈ અને મંગાવી શકે',
      ],
    },
  ],
  faqs: [
    {
      question: ['Where can I use my membership?', 'मेरी सदस्यता कहाँ चलती है?', 'મારું સભ્યપદ ક્યાં ચાલે છે?'],
      answer: [
        'At every Grubvella, and for delivery, takeaway and dine-in alike.',
        'हर ग्रबवेला में, डिलीवरी, टेकअवे और डाइन इन, सब पर।',
        'દરેક ગ્રબવેલામાં, ડિલિવરી, ટેકઅવે અને ડાઇન ઇન, બધા પર.',
      ],
    },
    {
      question: ['When does it begin?', 'यह कब शुरू होती है?', 'તે ક્યારે શરૂ થાય છે?'],
      answer: [
        'The moment you have paid. Your very next order has the lower prices.',
        'पेमेंट होते ही। आपके अगले ही ऑर्डर पर कम दाम लगते हैं।',
        'ચુકવણી થતાં જ. તમારા પછીના જ ઑર્ડર પર ઓછા ભાવ લાગે છે.',
      ],
    },
    {
      question: ['Does it renew automatically?', 'क्या यह अपने आप रिन्यू होती है?', 'શું તે આપોઆપ રિન્યૂ થાય છે?'],
      answer: [
        'No. It simply ends, and we tell you a week before.',
        'नहीं। यह बस ख़त्म हो जाती है, और हम एक हफ़्ते पहले बता देते हैं।',
        'ના. તે બસ પૂરું થાય છે, અને અમે એક અઠવાડિયા પહેલાં જણાવીએ છીએ.',
      ],
    },
    {
      question: ['Can I use coupons as a member?', 'क्या सदस्य कूपन इस्तेमाल कर सकते हैं?', 'શું સભ્યો કૂપન વાપરી શકે?'],
      answer: [
        'Of course. They are taken off your lower prices.',
        'बिल्कुल। वे आपके कम दामों में से घटते हैं।',
        'ચોક્કસ. તે તમારા ઓછા ભાવમાંથી બાદ થાય છે.',
      ],
    },
    {
      question: ['Does it cover my family?', 'क्या परिवार भी इसका लाभ ले सकता है?', 'શું પરિવાર પણ લાભ લઈ શકે?'],
      answer: [
        'Whatever you order with your phone number has member prices, however many of you are hungry.',
        'आपके फ़ोन नंबर से जो भी मँगाएँ उस पर सदस्य दाम लगते हैं, चाहे जितने लोग भूखे हों।',
        'તમારા ફોન નંબરથી જે પણ મંગાવો તેના પર સભ્ય ભાવ લાગે છે, ગમે તેટલા લોકો ભૂખ્યા હોય.',
      ],
    },
    {
      question: ['Can I get a refund?', 'क्या पैसे वापस मिल सकते हैं?', 'શું પૈસા પાછા મળી શકે?'],
      answer: [
        'Within seven days, as long as you have not ordered with it. Write to us.',
        'सात दिन के भीतर, अगर आपने इससे कोई ऑर्डर नहीं किया है। हमें लिखें।',
        'સાત દિવસમાં, જો તમે તેનાથી કોઈ ઑર્ડર ન કર્યો હોય. અમને લખો.',
      ],
    },
  ],
};
