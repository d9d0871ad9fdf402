import type { AreaLabels } from './labels.ts';

/** Labels for offers, coupons and voucher passes. */
export const offers = {
  apply: ['Apply', 'लागू करें', 'લાગુ કરો'],
  remove: ['Remove', 'हटाएँ', 'દૂર કરો'],
  closed: ['Close', 'बंद करें', 'બંધ કરો'],
  apply_offer: ['Offer', 'ऑफ़र', 'ઑફર'],
  apply_offer_error: [
    'We could not change your offers. Please try again.',
    'हम आपके ऑफ़र नहीं बदल सके। कृपया फिर कोशिश करें।',
    'અમે તમારી ઑફર બદલી શક્યા નહીં. કૃપા કરીને ફરી પ્રયત્ન કરો.',
  ],

  // In the cart
  coupon_applied: ['Coupon applied', 'कूपन लागू हुआ', 'કૂપન લાગુ થયું'],
  apply_discount: ['Apply discount', 'छूट लागू करें', 'છૂટ લાગુ કરો'],
  explore_offers: ['Explore offers', 'ऑफ़र देखें', 'ઑફર જુઓ'],
  discount_applied: ['Discount applied', 'छूट मिल गई', 'છૂટ મળી ગઈ'],
  saved: ['Saved', 'बचत', 'બચત'],
  discount_code: ['Discount code', 'डिस्काउंट कोड', 'ડિસ્કાઉન્ટ કોડ'],
  successfully_applied_note: ['successfully applied on this order!', 'इस ऑर्डर पर लागू हो गया!', 'આ ઑર્ડર પર લાગુ થઈ ગયો!'],

  // Coupons
  apply_coupon_header: ['Apply coupon', 'कूपन लागू करें', 'કૂપન લાગુ કરો'],
  enter_code: ['Enter coupon code', 'कूपन कोड लिखें', 'કૂપન કોડ લખો'],
  no_offers_found: ['No offers found', 'कोई ऑफ़र नहीं मिला', 'કોઈ ઑફર મળી નથી'],
  offer_not_available: ['Offer not available', 'ऑफ़र उपलब्ध नहीं है', 'ઑફર ઉપલબ્ધ નથી'],
  showMore: ['Show more', 'और देखें', 'વધુ જુઓ'],
  no_offers: ['No offers right now', 'अभी कोई ऑफ़र नहीं', 'હાલ કોઈ ઑફર નથી'],
  no_offers_desc: [
    'Come back soon: we love to cook up something new.',
    'जल्द फिर देखें, नए ऑफ़र आते रहते हैं।',
    'થોડા સમયમાં ફરી જુઓ, નવી ઑફર આવતી રહે છે.',
  ],
  no_vouchers: ['No vouchers here', 'यहाँ कोई वाउचर नहीं', 'અહીં કોઈ વાઉચર નથી'],
  no_voucher_desc: [
    'There are vouchers for other ways to order.',
    'ऑर्डर के दूसरे तरीकों के लिए वाउचर हैं।',
    'ઑર્ડરની બીજી રીતો માટે વાઉચર છે.',
  ],

  // Offer details
  copy: ['Copy code', 'कोड कॉपी करें', 'કોડ કૉપિ કરો'],
  copied: ['Copied', 'कॉपी हुआ', 'કૉપિ થયો'],
  applicable_on: ['Applicable on', 'इन पर लागू:', 'આના પર લાગુ:'],
  delivery: ['Delivery', 'डिलीवरी', 'ડિલિવરી'],
  dine_in: ['Dine-in', 'डाइन इन', 'ડાઇન ઇન'],
  valid_until: ['Valid until', 'आख़िरी तारीख:', 'છેલ્લી તારીખ:'],
  coupon_code: ['Coupon code', 'कूपन कोड', 'કૂપન કોડ'],
  terms_and_conditions: ['Terms & conditions', 'नियम और शर्तें', 'નિયમો અને શરતો'],
  per_user_usage_count_desc: ['You have', 'अभी', 'હજી'],
  times: ['left', 'बार और', 'વાર વધુ'],
  you_reached_universal_max_usage_count: ['This offer has been used up', 'यह ऑफ़र ख़त्म हो चुका है', 'આ ઑફર પૂરી થઈ ગઈ છે'],
  you_reached_per_user_max_usage_count: [
    "You can't use this offer again",
    'आप यह ऑफ़र पूरा इस्तेमाल कर चुके हैं',
    'તમે આ ઑફર પૂરેપૂરી વાપરી ચૂક્યા છો',
  ],

  // Offers tab and voucher passes
  voucher: ['Vouchers', 'वाउचर', 'વાઉચર'],
  store_offers: ['Store offers', 'आउटलेट ऑफ़र', 'આઉટલેટ ઑફર'],
  quilo_pass: ['Grubvella Pass', 'ग्रबवेला पास', 'ગ્રબવેલા પાસ'],
  buy_voucher: ['Buy vouchers', 'वाउचर ख़रीदें', 'વાઉચર ખરીદો'],
  buy_quilo_pass_at: ['Buy the pass', 'पास ख़रीदें', 'પાસ ખરીદો'],
  login_buy_quilo_pass: ['Log in to buy the pass', 'पास ख़रीदने के लिए लॉगिन करें', 'પાસ ખરીદવા લૉગિન કરો'],
  read_terms_and_condition: ['Read T&C', 'शर्तें पढ़ें', 'શરતો વાંચો'],
  save_more_than: ['Save more than', 'बचाएँ कम से कम', 'બચાવો ઓછામાં ઓછા'],
  whats_included: ["What's included", 'इसमें क्या मिलेगा', 'તેમાં શું મળશે'],
  and_many_more: ['& many more', 'और भी बहुत कुछ', 'અને બીજું ઘણું'],
  see_all_voucher: ['See all vouchers', 'सभी वाउचर देखें', 'બધા વાઉચર જુઓ'],
  valid_thru: ['Valid thru', 'आख़िरी तारीख', 'છેલ્લી તારીખ'],
  member_since: ['Member since', 'सदस्य बने', 'સભ્ય બન્યા'],
} satisfies AreaLabels;
