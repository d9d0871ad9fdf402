import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';

interface RaisedCardProps {
  style: ViewStyle;
  /** The colour of the shadow, which is as large as the card. */
  shade: string;
  /** So far the shadow lies to the right and below. */
  offset?: number;
  children: ReactNode;
}

/** A small card in the restaurant's colour. */
export const RaisedCard = ({ style, shade, offset = 3, children }: RaisedCardProps) => {
  const backgroundColor = useAppSelector(selectBrandColor);
  return (
    <View>
      <View style={[style, styles.shadow, { left: offset, top: offset, backgroundColor: shade }]} />
      <View style={[styles.card, style, { backgroundColor }]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center' },
  shadow: { position: 'absolute' },
});
