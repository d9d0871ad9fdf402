import type { Texts } from '../texts.ts';
import type { AddonName, FoodType } from './dishes.ts';

interface Choice {
  name: Texts;
  price: number;
  food?: FoodType;
  isSoldOut?: boolean;
}

export interface AddonDefinition {
  id: number;
  name: Texts;
  min: number;
  max: number;
  choices: Choice[];
}

export const addons: Record<AddonName, AddonDefinition> = {
  spice: {
    id: 1,
    name: ['How hot?', 'कितना तीखा?', 'કેટલું તીખું?'],
    min: 1,
    max: 1,
    choices: [
      { name: ['Mild', 'हल्का', 'ઓછું'], price: 0 },
      { name: ['Medium', 'मध्यम', 'મધ્યમ'], price: 0 },
      { name: ['Fiery', 'बहुत तीखा', 'ખૂબ તીખું'], price: 0 },
    ],
  },
  burgerExtras: {
    id: 2,
    name: ['Build it higher', 'बर्गर में एक्स्ट्रा', 'બર્ગરમાં એક્સ્ટ્રા'],
    min: 0,
    max: 3,
    choices: [
      { name: ['Cheddar slice', 'चेडर स्लाइस', 'ચેડર સ્લાઇસ'], price: 30 },
      { name: ['Crisp potato patty', 'कुरकुरी आलू पैटी', 'ક્રિસ્પી બટાકાની ટિક્કી'], price: 60 },
      { name: ['Fried egg', 'फ्राइड अंडा', 'ફ્રાઇડ ઈંડું'], price: 35, food: 'egg' },
      { name: ['Pickled chillies', 'अचारी मिर्च', 'અથાણાંવાળાં મરચાં'], price: 20 },
    ],
  },
  toppings: {
    id: 3,
    name: ['Extra toppings', 'एक्स्ट्रा टॉपिंग', 'એક્સ્ટ્રા ટોપિંગ'],
    min: 0,
    max: 4,
    choices: [
      { name: ['More mozzarella', 'और मोज़रेला', 'વધુ મોઝરેલા'], price: 60 },
      { name: ['Mushrooms', 'मशरूम', 'મશરૂમ'], price: 40 },
      { name: ['Black olives', 'ब्लैक ऑलिव', 'કાળાં ઓલિવ'], price: 40 },
      { name: ['Smoked chicken', 'स्मोक्ड चिकन', 'સ્મોક્ડ ચિકન'], price: 80, food: 'non-vegetarian' },
      { name: ['Sun-dried tomato', 'धूप में सूखे टमाटर', 'તડકે સૂકવેલાં ટામેટાં'], price: 50, isSoldOut: true },
    ],
  },
  dips: {
    id: 4,
    name: ['Something to dip', 'साथ में डिप', 'બોળવા માટે'],
    min: 0,
    max: 2,
    choices: [
      { name: ['Mint chutney', 'पुदीना चटनी', 'ફુદીનાની ચટણી'], price: 20 },
      { name: ['Chilli mayo', 'चिली मेयो', 'ચીલી મેયો'], price: 25 },
      { name: ['Cheese dip', 'चीज़ डिप', 'ચીઝ ડિપ'], price: 35 },
    ],
  },
  rice: {
    id: 5,
    name: ['Comes with', 'साथ में', 'સાથે'],
    min: 1,
    max: 1,
    choices: [
      { name: ['Cumin rice', 'जीरा चावल', 'જીરા રાઇસ'], price: 0 },
      { name: ['Two butter naans', 'दो बटर नान', 'બે બટર નાન'], price: 0 },
      { name: ['Saffron rice', 'केसर चावल', 'કેસર ભાત'], price: 40 },
    ],
  },
  milk: {
    id: 6,
    name: ['Milk', 'दूध', 'દૂધ'],
    min: 1,
    max: 1,
    choices: [
      { name: ['Buffalo milk', 'भैंस का दूध', 'ભેંસનું દૂધ'], price: 0 },
      { name: ['Oat milk', 'ओट मिल्क', 'ઓટ મિલ્ક'], price: 40 },
      { name: ['Almond milk', 'बादाम का दूध', 'બદામનું દૂધ'], price: 50 },
    ],
  },
  sprinkles: {
    id: 7,
    name: ['On top', 'ऊपर से', 'ઉપરથી'],
    min: 0,
    max: 2,
    choices: [
      { name: ['Vanilla scoop', 'वनीला स्कूप', 'વેનીલા સ્કૂપ'], price: 70 },
      { name: ['Warm chocolate sauce', 'गरम चॉकलेट सॉस', 'ગરમ ચોકલેટ સોસ'], price: 30 },
      { name: ['Pistachios', 'पिस्ता', 'પિસ્તા'], price: 40 },
    ],
  },
};
