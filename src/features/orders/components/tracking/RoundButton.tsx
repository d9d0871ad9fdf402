import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import type { CallIcon } from '../orderIcons';

interface RoundButtonProps {
  Icon: typeof CallIcon;
  name: string;
  /** Rotates the button, in degrees. */
  turn?: number;
  onPress: () => void;
}

export const RoundButton = ({ Icon, name, turn = 0, onPress }: RoundButtonProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <AppTouchable
      isDimming
      aria-label={name}
      onPress={onPress}
      style={[styles.button, { borderColor: brandColor, transform: [{ rotate: `${turn}deg` }] }]}
    >
      <Icon size={16} fill={brandColor} />
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  button: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 15 },
});
