import type { CartItemCustomization } from '@/constants/records/cart';
import { choicesByGroup } from './addonChoices';

/** The chosen variant and add-ons as text in the guest's language. */
export const choiceTexts = (customization: CartItemCustomization, languageId: number) => {
  const { variant_information: variant } = customization;
  return [
    ...(variant
      ? [
          {
            name: variant.variantGroupTranslation?.[languageId]?.title ?? '',
            chosen: variant.translation?.[languageId]?.title ?? '',
          },
        ]
      : []),
    ...choicesByGroup(customization).map(([, choices]) => ({
      name: choices[0]?.addonGroupChoiceTranslation?.[languageId]?.group_name ?? '',
      chosen: choices.map(({ translation }) => translation?.[languageId]?.name ?? '').join(', '),
    })),
  ];
};
