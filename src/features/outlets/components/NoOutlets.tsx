import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoSearchResults } from '@/ui/illustrations/illustrations';
import { AppText } from '@/ui/text/AppText';
import { selectHasWholeOutletList } from '../selectors/selectHasWholeOutletList';
import { useWholeOutletList } from './useWholeOutletList';

interface NoOutletsProps {
  /** For a search that has found none. */
  text: string;
  /** Above it. */
  space?: number;
}

/** Stands in the place of a list of outlets without entries: nothing fits, or the server has not told them (yet). */
export const NoOutlets = ({ text, space = 40 }: NoOutletsProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const isWhole = useAppSelector(selectHasWholeOutletList);
  const isLoading = useAppSelector((state) => state.applicationState.isLoadingOutlets);
  const complete = useWholeOutletList();
  const place = [styles.place, { marginTop: space }];

  if (isWhole)
    return (
      <View role="status" style={place}>
        <NoSearchResults color={brandColor} width={140} />
        <AppText size={16}>{text}</AppText>
      </View>
    );
  return (
    <View style={place}>
      {isLoading ? <ActivityIndicator color={brandColor} /> : <NotLoaded onTryAgain={complete} />}
    </View>
  );
};

const styles = StyleSheet.create({ place: { alignItems: 'center', gap: 16, paddingHorizontal: 20 } });
