import { StyleSheet } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { AppText } from '@/ui/text/AppText';
import { ifKnown } from '@/ui/text/ifKnown';
import { appColors } from '@/ui/tokens/colors';

/** The outlet's name and city, such as "Riverfront • Ahmedabad". */
export const OutletName = ({ outlet }: { outlet: Outlet }) => (
  <AppText size={16} type="engsemibold" color={appColors.c293142} numberOfLines={1} style={styles.name}>
    {ifKnown`${outlet.name} `}
    <AppText size={12} color={appColors.c293142}>
      •
    </AppText>
    {` ${outlet.outlet_address?.city ?? ''}`}
  </AppText>
);

const styles = StyleSheet.create({ name: { flex: 1 } });
