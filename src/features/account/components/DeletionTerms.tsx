import { StyleSheet } from 'react-native';
import { fetchRestaurantLegals } from '@/features/restaurant/actions/fetchRestaurantLegals';
import { useLabel } from '@/shell/label';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/**
 * The restaurant's terms for deleting an account, or the app's own if the restaurant has none. Reloads the terms each
 * time, because the guest may have changed the language.
 */
export const DeletionTerms = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const language = useAppSelector(selectLanguage);
  const terms = useAppSelector((state) => state.applicationState.accountDeletionWarning);
  const { isLoading } = useLoad(() => dispatch(fetchRestaurantLegals()), language);
  const isWaiting = useBriefLoading(isLoading);
  const defaultTerms = label(
    'what_deletion_means',
    'Your addresses, orders, points and memberships will be gone for good. This cannot be undone.',
  );
  return (
    <AppText size={16} type="light" lineHeight={24} color={appColors.crgba087} style={styles.terms}>
      {terms || (!isWaiting && defaultTerms)}
    </AppText>
  );
};

const styles = StyleSheet.create({ terms: { lineHeight: 24 } });
