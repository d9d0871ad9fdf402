import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectLanguage, selectLanguageId, selectLanguageList } from '@/store/slices/applicationState';
import type { ChosenLanguage } from '../actions/updatePushLanguage';

/** The languages to choose from. The app's language is selected until the guest picks another one. */
export const useLanguageChoice = () => {
  const languages = useAppSelector(selectLanguageList);
  const language = useAppSelector(selectLanguage);
  const language_id = useAppSelector(selectLanguageId);
  const [picked, pick] = useState<ChosenLanguage>();
  // The restaurant may not offer the app's language.
  const current = languages.find((entry) => entry.language_id === language_id) ?? languages[0];
  return { languages, selected: picked ?? current ?? { language, language_id }, pick };
};
