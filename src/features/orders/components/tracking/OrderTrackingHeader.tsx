import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectOrderDetail } from '@/store/slices/orderState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { HeaderFooterSafeAreaView } from '@/ui/layout/HeaderFooterSafeAreaView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { BackIcon } from '../orderIcons';

export const OrderTrackingHeader = () => {
  const label = useLabel();
  const goBack = useGoBack();
  const brandColor = useAppSelector(selectBrandColor);
  const outlet = useAppSelector((state) => selectOrderDetail(state)?.outlet);
  const [lastOutlet, setLastOutlet] = useState(outlet);
  // Keep showing the name if the order is removed from the store before the screen closes.
  if (outlet && outlet !== lastOutlet) setLastOutlet(outlet);

  return (
    <HeaderFooterSafeAreaView edges={['top']}>
      <View style={styles.row}>
        <AppTouchable
          isDimming
          aria-label={label('back', 'Back')}
          hitSlop={30}
          onPress={() => requestAnimationFrame(goBack)}
          style={styles.back}
        >
          <BackIcon fill={brandColor} />
        </AppTouchable>
        {lastOutlet?.name && (
          <View style={styles.words}>
            <AppText uppercase size={11} color={appColors.c7c7f8b}>
              {label('order_from')}
            </AppText>
            <AppText role="heading" aria-level={1} type="engsemibold" size={16} numberOfLines={1}>
              {lastOutlet.name}
            </AppText>
          </View>
        )}
      </View>
    </HeaderFooterSafeAreaView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 15 },
  back: { zIndex: 1 },
  // Centred on the whole screen, not in the space next to the back button.
  words: { position: 'absolute', left: 48, right: 48, alignItems: 'center', gap: 2 },
});
