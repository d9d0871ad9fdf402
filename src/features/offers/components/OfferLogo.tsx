import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo, selectBrandColor } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { DiscountSeal } from './offerIcons';

/** Shows the restaurant's logo, or a discount seal if it has none. */
export const OfferLogo = ({ size }: { size: number }) => {
  const uri = useAppSelector(selectAppFooterLogo);
  const brandColor = useAppSelector(selectBrandColor);
  const square = { width: size, height: size };
  if (uri) return <AppFastImage source={{ uri }} contentFit="contain" hideLoaderAndHideErrorView style={square} />;
  return (
    <View style={[styles.seal, square]}>
      <DiscountSeal fill={brandColor} width={size * 0.7} height={size * 0.7} />
    </View>
  );
};

const styles = StyleSheet.create({ seal: { alignItems: 'center', justifyContent: 'center' } });
