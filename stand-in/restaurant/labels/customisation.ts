import type { AreaLabels } from './labels.ts';

/** Labels for the sheets in which guests customise a dish. */
export const customisation = {
  add_item: ['Add Item', 'जोड़ें', 'ઉમેરો'],
  update_item: ['Update Item', 'बदलें', 'બદલો'],
  required: ['Required', 'ज़रूरी', 'જરૂરી'],
  see_more: ['See more', 'और देखें', 'વધુ જુઓ'],
  options: ['option(s)', 'विकल्प', 'વિકલ્પ'],
  please_select_any_one_option: ['Please select any one option', 'कोई एक विकल्प चुनें', 'કોઈ એક વિકલ્પ પસંદ કરો'],
  you_can_select_up_to: ['You can select upto', 'अधिकतम', 'વધુમાં વધુ'],
  please_select_at_lease: ['Please select atleast', 'कम से कम', 'ઓછામાં ઓછા'],
  error: ['Please check', 'कृपया देखें', 'કૃપા કરીને જુઓ'],
  maximum_choice_error: ['too many options', 'बहुत ज़्यादा विकल्प', 'વધારે પડતા વિકલ્પ'],
  minimum_choice_error: ['too few options', 'कम विकल्प चुने गए', 'ઓછા વિકલ્પ પસંદ કર્યા'],
  can_not_change_variant: [
    "This item is part of an offer, so its size can't be changed.",
    'यह आइटम एक ऑफ़र का हिस्सा है, इसलिए इसका साइज़ नहीं बदल सकते।',
    'આ વાનગી ઑફરનો ભાગ છે, એટલે તેની સાઇઝ બદલાશે નહીં.',
  ],
  add_new: ['Add new', 'नया जोड़ें', 'નવું ઉમેરો'],
  repeat_last: ['Repeat last choice?', 'पिछली पसंद दोहराएँ?', 'છેલ્લી પસંદગી ફરી લેવી છે?'],
  repeat_last_btn: ['Repeat last', 'वही दोहराएँ', 'એ જ ફરી'],
} satisfies AreaLabels;
