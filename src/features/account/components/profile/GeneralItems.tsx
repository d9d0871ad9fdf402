import { useNavigation } from '@react-navigation/native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleLanguageSelectionModal } from '@/store/setters/modals';
import { selectLanguage, selectLanguageList } from '@/store/slices/applicationState';
import { MenuItem } from './MenuItem';

/** Links that don't need a login. */
export const GeneralItems = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const label = useLabel();
  const languages = useAppSelector(selectLanguageList);
  const language = useAppSelector(selectLanguage);
  return (
    <>
      {languages.length > 1 && (
        <MenuItem
          kind="language"
          title={label('select_language', 'Select a language')}
          subtitle={languages.find((entry) => entry.language === language)?.language_label}
          onPress={() => dispatch(toggleLanguageSelectionModal(true))}
        />
      )}
      <MenuItem
        kind="help"
        title={label('help', 'Help')}
        subtitle={label('about_us_and_link', 'About us and links')}
        onPress={() => navigation.navigate('help-screen')}
      />
    </>
  );
};
