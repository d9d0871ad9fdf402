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
  forgetMaximumErrors,
  hasErrors,
  startCustomisation,
  toggleChoice,
} from '../rules/customisation';
import { errorTextOnAdd, groupErrorTexts } from '../rules/errorTexts';
import type { ErrorStripProps } from './ErrorStrip';

/** How long errors are shown, in milliseconds. */
const READING_TIME = 3000;

/** Shows errors for a few seconds. The strip keeps its text while it slides out. */
const useErrorStrip = () => {
  const [errorStrip, setErrorStrip] = useState<ErrorStripProps>({ isShown: false, messages: [], duration: 0 });
  const hideErrors = () => setErrorStrip((shown) => ({ ...shown, isShown: false }));
  useEffect(() => {
    if (!errorStrip.isShown) return;
    const timer = setTimeout(hideErrors, READING_TIME);
    return () => clearTimeout(timer);
  }, [errorStrip]);

  const showErrors = (messages: string[], { duration = 1000 } = {}) =>
    setErrorStrip({ isShown: true, messages, duration });
  return { errorStrip, showErrors, hideErrors };
};

/** The guest's choices on the customisation sheet, and the handlers that change them or add the dish. */
export const useCustomisation = (item: ItemToCustomise, onClose: () => void) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const menu = useAppSelector(selectMenu);
  const isClosed = useServiceState() !== 'open';
  const [customisation, setCustomisation] = useState(() => startCustomisation(item, languageId));
  const { errorStrip, showErrors, hideErrors } = useErrorStrip();
  // If the guest presses two dishes at once, the sheet opens with the first one and then changes to the second.
  if (customisation.item !== item) setCustomisation(startCustomisation(item, languageId));

  const { maximumAddonGroupErrors } = customisation;
  useEffect(() => {
    if (Object.keys(maximumAddonGroupErrors).length === 0) return;
    const timer = setTimeout(() => setCustomisation(forgetMaximumErrors), READING_TIME);
    return () => clearTimeout(timer);
  }, [maximumAddonGroupErrors]);

  const setVariant = (option: VariantOptionView) => {
    if (canChangeVariant(item, menu)) setCustomisation(chooseVariant(customisation, option, languageId));
    else showErrors([label('can_not_change_variant', 'can_not_change_variant')], { duration: 400 });
  };

  const onChooseOnly = (choice: AddonChoiceView, group: AddonGroupView) =>
    setCustomisation(chooseOnly(customisation, choice, group, languageId));

  const onToggleChoice = (choice: AddonChoiceView, group: AddonGroupView) => {
    const changed = toggleChoice(customisation, choice, group, languageId);
    setCustomisation(changed);
    const { minimumAddonGroupErrors: tooFew, maximumAddonGroupErrors: tooMany } = changed;
    if (group.addon_id in tooFew || group.addon_id in tooMany) showErrors(groupErrorTexts(changed, languageId, label));
    else hideErrors();
  };

  const addOrShowError = () => {
    const error = errorTextOnAdd(customisation, languageId, label);
    if (error) return showErrors([error]);
    void dispatch(addCustomisedItem(customisation));
    onClose();
  };
  const onPressAdd = () => {
    if (isClosed) void dispatch(onPressWhileClosed(addOrShowError));
    else addOrShowError();
  };

  const isAddDimmed = isClosed || hasErrors(customisation);
  return { customisation, errorStrip, isAddDimmed, setVariant, onChooseOnly, onToggleChoice, onPressAdd };
};
