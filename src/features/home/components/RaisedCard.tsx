import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';

interface RaisedCardProps {
  style: ViewStyle;
  shadowColor: string;
  /** How far the shadow is shifted right and down. */
  offset?: number;
  children: ReactNode;
}

/** A small card in the brand colour. */
export const RaisedCard = ({ style, shadowColor, offset = 3, children }: RaisedCardProps) => {
  const backgroundColor = useAppSelector(selectBrandColor);
  return (
    <View>
      <View style={[style, styles.shadow, { left: offset, top: offset, backgroundColor: shadowColor }]} />
      <View style={[styles.card, style, { backgroundColor }]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center' },
  shadow: { position: 'absolute' },
});
