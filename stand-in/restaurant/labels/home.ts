import type { AreaLabels } from './labels.ts';

/** The texts of home. */
export const home = {
  bestsellers: ['Bestsellers', 'सबसे ज़्यादा पसंद', 'સૌથી વધુ વેચાતાં'],
  browse_from_these_categ: ['Browse from these categories', 'इन श्रेणियों में से चुनें', 'આ શ્રેણીઓમાંથી પસંદ કરો'],
  featured_item: ['Featured items', 'ख़ास पकवान', 'ખાસ વાનગીઓ'],
  franchiseenquiry: ['Run your own Grubvella', 'अपना ग्रबवेला खोलें', 'તમારું પોતાનું ગ્રબવેલા ખોલો'],
  newlylaunchedstore: ['Newly launched stores', 'नए खुले स्टोर', 'નવા ખૂલેલા સ્ટોર'],
  rewards: ['Rewards', 'रिवॉर्ड', 'રિવૉર્ડ'],
  show_more: ['SHOW MORE', 'और देखें', 'વધુ જુઓ'],
  special_offer: ['Special offer', 'ख़ास ऑफ़र', 'ખાસ ઑફર'],
  with: ['with', 'के साथ', 'સાથે'],
  follow_us_on: ['Follow us on', 'हमें फ़ॉलो करें', 'અમને ફૉલો કરો'],
  newely_launched_outlets: ['Newly launched outlets', 'नए खुले आउटलेट', 'નવા ખુલેલા આઉટલેટ'],
} satisfies AreaLabels;
