import { textIn, type Texts } from '../restaurant/texts.ts';

/** What guests read if the server refuses a login or a change to their profile. */
const accountTexts = {
  notSent: ['No code was sent', 'कोड नहीं भेजा गया', 'કોડ મોકલ્યો નથી'],
  wrongNumber: ['Please enter a valid phone number.', 'कृपया सही फ़ोन नंबर लिखें।', 'કૃપા કરીને સાચો ફોન નંબર લખો.'],
  wrongCode: [
    'This code is incorrect. Please try again.',
    'यह कोड सही नहीं है। कृपया फिर कोशिश करें।',
    'આ કોડ સાચો નથી. કૃપા કરીને ફરી પ્રયત્ન કરો.',
  ],
  lateCode: [
    'This code has expired. Please ask for a new one.',
    'यह कोड एक्सपायर हो चुका है। कृपया नया कोड मँगाएँ।',
    'આ કોડનો સમય પૂરો થયો છે. કૃપા કરીને નવો કોડ મેળવો.',
  ],
  wrongEmail: ['Please enter a valid e-mail address.', 'कृपया सही ई-मेल पता लिखें।', 'કૃપા કરીને સાચું ઈ-મેલ સરનામું લખો.'],
  noName: ['Please tell us your name.', 'कृपया अपना नाम बताएँ।', 'કૃપા કરીને તમારું નામ જણાવો.'],
  notBornYet: [
    "Your date of birth can't be in the future.",
    'जन्म की तारीख आज से पहले की होनी चाहिए।',
    'જન્મ તારીખ આજ પહેલાંની હોવી જોઈએ.',
  ],
  takenNumber: [
    'This number already has an account. Please log in with it.',
    'इस नंबर से पहले से एक अकाउंट है। कृपया उसी से लॉगिन करें।',
    'આ નંબર પર પહેલેથી એકાઉન્ટ છે. કૃપા કરીને તેનાથી લૉગિન કરો.',
  ],
} satisfies Record<string, Texts>;

export const accountText = (key: keyof typeof accountTexts, language: string) => textIn(language, accountTexts[key]);
