import { useEffect, useState } from 'react';
import type { AddonChoiceView, AddonGroupView, VariantOptionView } from '@/constants/records/menuViews';
import { onPressWhileClosed } from '@/features/menu/actions/onPressWhileClosed';
import { useServiceState } from '@/features/menu/components/useServiceState';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageId, selectMenu } from '@/store/slices/applicationState';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { addCustomisedItem } from '../actions/addCustomisedItem';
import { canChangeVariant } from '../rules/canChangeVariant';
import {
  chooseOnly,
  chooseVariant,
  type Customisation,
  forgetMaximumErrors,
  hasErrors,
  startCustomisation,
  toggleChoice,
} from '../rules/customisation';
import { errorTextOnAdd, groupErrorTexts } from '../rules/errorTexts';
import type { Notice } from './CustomizationErrorBar';

/** How long errors are shown, in milliseconds. */
const READING_TIME = 3000;

/** Shows errors for a few seconds. The strip keeps its text while it slides out. */
const useNotice = () => {
  const [notice, setNotice] = useState<Notice>({ isRaised: false, lines: [], duration: 0 });
  const lower = () => setNotice((shown) => ({ ...shown, isRaised: false }));
  useEffect(() => {
    if (!notice.isRaised) return;
    const timer = setTimeout(lower, READING_TIME);
    return () => clearTimeout(timer);
  }, [notice]);
  return {
    notice,
    lower,
    raise: (lines: string[], duration = 1000) => setNotice({ isRaised: true, lines, duration }),
  };
};

export const useCustomisation = (item: ItemToCustomise, onClose: () => void) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const menu = useAppSelector(selectMenu);
  const isClosed = useServiceState() !== 'open';
  const [customisation, setCustomisation] = useState(() => startCustomisation(item, languageId));
  const { notice, raise, lower } = useNotice();
  // If the guest presses two dishes at once, the sheet opens with the first one and then changes to the second.
  if (customisation.item !== item) setCustomisation(startCustomisation(item, languageId));

  const { maximumAddonGroupErrors } = customisation;
  useEffect(() => {
    if (Object.keys(maximumAddonGroupErrors).length === 0) return;
    const timer = setTimeout(() => setCustomisation(forgetMaximumErrors), READING_TIME);
    return () => clearTimeout(timer);
  }, [maximumAddonGroupErrors]);

  const setVariant = (option: VariantOptionView) => {
    if (!canChangeVariant(item, menu)) raise([label('can_not_change_variant', 'can_not_change_variant')], 400);
    else setCustomisation(chooseVariant(customisation, option, languageId));
  };

  const updateGroup = (next: Customisation, { addon_id }: AddonGroupView) => {
    setCustomisation(next);
    const isWrong = addon_id in next.minimumAddonGroupErrors || addon_id in next.maximumAddonGroupErrors;
    if (isWrong) raise(groupErrorTexts(next, languageId, label));
    else lower();
  };

  const addOrShowError = () => {
    const error = errorTextOnAdd(customisation, languageId, label);
    if (error) return raise([error]);
    void dispatch(addCustomisedItem(customisation));
    onClose();
  };

  return {
    customisation,
    notice,
    isAddDimmed: isClosed || hasErrors(customisation),
    setVariant,
    chooseOnly: (choice: AddonChoiceView, group: AddonGroupView) =>
      setCustomisation(chooseOnly(customisation, choice, group, languageId)),
    toggleChoice: (choice: AddonChoiceView, group: AddonGroupView) =>
      updateGroup(toggleChoice(customisation, choice, group, languageId), group),
    onPressAdd: () => {
      if (isClosed) void dispatch(onPressWhileClosed(addOrShowError));
      else addOrShowError();
    },
  };
};
