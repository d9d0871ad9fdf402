import type { AreaLabels } from './labels.ts';

export const home = {
  bestsellers: ['Bestsellers', 'बेस्टसेलर', 'બેસ્ટસેલર'],
  browse_from_these_categ: ['Browse from these categories', 'इन कैटेगरी में से चुनें', 'આ કેટેગરીમાંથી પસંદ કરો'],
  featured_item: ['Featured items', 'ख़ास डिश', 'ખાસ વાનગીઓ'],
  franchiseenquiry: ['Run your own Grubvella', 'अपना ग्रबवेला खोलें', 'તમારું પોતાનું ગ્રબવેલા ખોલો'],
  newlylaunchedstore: ['Newly launched stores', 'नए खुले स्टोर', 'નવા ખૂલેલા સ્ટોર'],
  rewards: ['Rewards', 'रिवॉर्ड', 'રિવૉર્ડ'],
  show_more: ['SHOW MORE', 'और देखें', 'વધુ જુઓ'],
  special_offer: ['Special offer', 'ख़ास ऑफ़र', 'ખાસ ઑફર'],
  with: ['with', 'सिर्फ़', 'ફક્ત'],
  follow_us_on: ['Follow us on', 'हमें फ़ॉलो करें', 'અમને ફૉલો કરો'],
  newely_launched_outlets: ['Newly launched outlets', 'नए खुले आउटलेट', 'નવા ખૂલેલા આઉટલેટ'],
} satisfies AreaLabels;
