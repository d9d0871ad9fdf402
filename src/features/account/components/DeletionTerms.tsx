import { StyleSheet } from 'react-native';
import { fetchRestaurantLegals } from '@/features/restaurant/actions/fetchRestaurantLegals';
import { useLabel } from '@/shell/label';
import { useLoad } from '@/shell/useLoad';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/**
 * What the restaurant says of deleted accounts, or the app where it says nothing. It is read anew: the guest may have
 * changed the language.
 */
export const DeletionTerms = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const language = useAppSelector(selectLanguage);
  const terms = useAppSelector((state) => state.applicationState.accountDeletionWarning);
  const isComing = useBriefLoading(useLoad(() => dispatch(fetchRestaurantLegals()), language).isLoading);
  const ownTerms = label(
    'what_deletion_means',
    'Your addresses, orders, points and memberships will be gone for good. This cannot be undone.',
  );
  return (
    <AppText size={16} type="light" lineHeight={24} color={appColors.crgba087} style={styles.terms}>
      {terms || (!isComing && ownTerms)}
    </AppText>
  );
};

const styles = StyleSheet.create({ terms: { lineHeight: 24 } });
