import type { AreaLabels } from './labels.ts';

/** Labels for the menu and the search. */
export const menu = {
  // Category tiles and category screen
  options_available: ['options', 'आइटम', 'વાનગીઓ'],
  menu: ['Menu', 'मेन्यू', 'મેનુ'],
  timing: ['Opening hours', 'खुलने का समय', 'ખૂલવાનો સમય'],
  open_24_hours: ['Open 24 hours', 'चौबीसों घंटे खुला', 'ચોવીસે કલાક ખુલ્લું'],
  to: ['to', 'से', 'થી'],
  search: ['Search', 'खोजें', 'શોધો'],
  share: ['Share', 'शेयर करें', 'શેર કરો'],
  totalItems: ['in your cart', 'आइटम कार्ट में', 'વાનગી કાર્ટમાં'],
  plus_taxes: ['plus taxes', 'और टैक्स', 'અને ટેક્સ'],
  view_cart: ['View cart', 'कार्ट देखें', 'કાર્ટ જુઓ'],
  YouMayAlsolike: ['You may also like', 'शायद यह भी पसंद आए', 'કદાચ આ પણ ગમશે'],
  licno: ['Lic. no.', 'लाइसेंस नं.', 'લાઇસન્સ નં.'],

  // Dishes
  serves: ['serves', 'लोगों के लिए:', 'લોકો માટે:'],
  kcal: ['kcal', 'किलो कैलोरी', 'કિલો કેલરી'],
  contains: ['contains', 'इसमें है', 'એમાં છે'],
  read_more: ['read more', 'और पढ़ें', 'વધુ વાંચો'],
  bought_together_with: ['Frequently ordered together with', 'अक्सर साथ में मँगाया जाता है –', 'ઘણીવાર સાથે મંગાવાય છે –'],

  // Adding dishes
  addButton: ['Add', 'जोड़ें', 'ઉમેરો'],
  customisable: ['Customisable', 'कस्टमाइज़ करें', 'કસ્ટમાઇઝ કરો'],
  next_available_at: ['Next available at', 'फिर मिलेगा', 'ફરી મળશે'],
  out_of_stock: ['Sold out', 'ख़त्म', 'ખલાસ'],
  selected_outlet_is_off: ['This outlet is closed right now.', 'यह आउटलेट अभी बंद है।', 'આ આઉટલેટ અત્યારે બંધ છે.'],
  delivery_off: ['Delivery is closed', 'डिलीवरी बंद है', 'ડિલિવરી બંધ છે'],
  takeaway_off: ['Takeaway is closed', 'टेकअवे बंद है', 'ટેકઅવે બંધ છે'],
  dine_in_off: ['Dine-in is closed', 'डाइन इन बंद है', 'ડાઇન ઇન બંધ છે'],

  // Dishes sold in pairs
  clear: ['Clear', 'हटाएँ', 'હટાવો'],
  second_item_here: ['Second dish here', 'दूसरी डिश यहाँ', 'બીજી વાનગી અહીં'],
  customised: ['Customised', 'कस्टमाइज़्ड', 'કસ્ટમાઇઝ્ડ'],

  // Search
  search_screen: ['Search for dishes', 'डिश खोजें', 'વાનગીઓ શોધો'],
  popular_searches: ['Popular searches', 'लोकप्रिय खोज', 'લોકપ્રિય શોધ'],
  oh_shoot: ['Nothing found', 'कुछ नहीं मिला', 'કંઈ ન મળ્યું'],
  no_search_result: [
    'Try another dish, or a simpler word.',
    'कोई दूसरी डिश या आसान शब्द लिखें।',
    'બીજી વાનગી કે સહેલો શબ્દ અજમાવો.',
  ],
} satisfies AreaLabels;
