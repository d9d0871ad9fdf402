import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useLabel } from '@/shell/label';
import type { ModalProps } from '@/ui/layout/modalProps';
import { OverlayFrame } from '@/ui/layout/OverlayFrame';
import { useOverlay } from '@/ui/layout/useOverlay';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const Waiting = (props: ModalProps) => {
  const text = useLabel()('wait', 'Please Wait...');
  const progress = useSharedValue(0);
  return (
    <OverlayFrame {...props} label={text} isDismissable={false} progress={progress}>
      <View style={styles.centre}>
        <ActivityIndicator size="large" color={appColors.cfff} />
        <AppText type="bold" color={appColors.cfff}>
          {text}
        </AppText>
      </View>
    </OverlayFrame>
  );
};

/** Covers the cart while its order is being placed. */
export const CreateOrderLoader = (props: ModalProps) => {
  useOverlay(props.isVisible, <Waiting {...props} />, props);
  return null;
};

const styles = StyleSheet.create({
  centre: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    pointerEvents: 'none',
  },
});
