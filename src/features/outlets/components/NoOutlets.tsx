import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoSearchResults } from '@/ui/illustrations/illustrations';
import { AppText } from '@/ui/text/AppText';
import { selectHasWholeOutletList } from '../selectors/selectHasWholeOutletList';
import { useLoadWholeOutletList } from './useLoadWholeOutletList';

interface NoOutletsProps {
  /** Shown if nothing matches the search. */
  text: string;
  /** Top margin. */
  space?: number;
}

/**
 * Shown in place of an empty list. Contains `text`, a spinner while the outlets load, or a retry button if loading
 * failed.
 */
export const NoOutlets = ({ text, space = 40 }: NoOutletsProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const isWhole = useAppSelector(selectHasWholeOutletList);
  const isLoading = useAppSelector((state) => state.applicationState.isLoadingOutlets);
  const reload = useLoadWholeOutletList();
  const container = [styles.container, { marginTop: space }];

  if (isWhole)
    return (
      <View role="status" style={container}>
        <NoSearchResults color={brandColor} width={140} />
        <AppText size={16}>{text}</AppText>
      </View>
    );
  return (
    <View style={container}>
      {isLoading ? <ActivityIndicator color={brandColor} /> : <NotLoaded onTryAgain={reload} />}
    </View>
  );
};

const styles = StyleSheet.create({ container: { alignItems: 'center', gap: 16, paddingHorizontal: 20 } });
