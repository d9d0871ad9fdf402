import type { CartItemCustomization, SelectedAddonChoice } from '@/constants/records/cart';

/** The chosen add-ons by group, by rising group id. What else a customisation holds is no list. */
export const choicesByGroup = (customization: CartItemCustomization): SelectedAddonChoice[][] =>
  Object.values(customization).filter(
    (value: unknown): value is SelectedAddonChoice[] => Array.isArray(value) && value.length > 0,
  );

/** What was chosen for a dish, in the guest's language: its variant, then its add-ons. */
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
    ...choicesByGroup(customization).map((choices) => ({
      name: choices[0]?.addonGroupChoiceTranslation?.[languageId]?.group_name ?? '',
      chosen: choices.map(({ translation }) => translation?.[languageId]?.name ?? '').join(', '),
    })),
  ];
};
