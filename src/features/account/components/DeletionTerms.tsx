import { StyleSheet } from 'react-native';
import { fetchRestaurantLegals } from '@/features/outlets/actions/fetchRestaurantLegals';
import { useReloadOnReconnect } from '@/shell/useReloadOnReconnect';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** What the restaurant says of deleted accounts. It is read anew: the guest may have changed the language. */
export const DeletionTerms = () => {
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectLanguage);
  const terms = useAppSelector((state) => state.applicationState.accountDeletionWarning);
  useReloadOnReconnect(() => dispatch(fetchRestaurantLegals()), language);
  return (
    <AppText size={16} type="light" lineHeight={24} color={appColors.crgba087} style={styles.terms}>
      {terms}
    </AppText>
  );
};

const styles = StyleSheet.create({ terms: { lineHeight: 24 } });
