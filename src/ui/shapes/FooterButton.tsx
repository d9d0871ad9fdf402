import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppTouchable } from '../layout/AppTouchable';
import { AppText } from '../text/AppText';
import { appColors } from '../tokens/colors';
import { dimensions } from '../tokens/dimensions';
import { SmoothView } from './SmoothView';

interface FooterButtonProps {
  title: string;
  /** Shown at the left edge of the button. */
  amount?: string;
  color: string;
  size?: number;
  left?: ReactNode;
  right?: ReactNode;
  isBusy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** The wide main button at the bottom of the cart and of a table's orders. */
export const FooterButton = ({
  title,
  amount,
  color,
  size = 16,
  left,
  right,
  isBusy,
  disabled,
  onPress,
}: FooterButtonProps) => (
  <AppTouchable isDimming hitSlop={0} isBusy={isBusy} disabled={disabled} onPress={onPress} style={styles.touchable}>
    <SmoothView
      squircleParams={{ cornerRadius: 14, cornerSmoothing: 1, fillColor: color }}
      style={[buttonSize, styles.button]}
    >
      {isBusy ? (
        <ActivityIndicator color={appColors.cfff} aria-label={title} />
      ) : (
        <>
          {!!amount && (
            <AppText isNumericValue size={18} type="bold" numberOfLines={1} color={appColors.cfff}>
              {amount}
            </AppText>
          )}
          <View style={[styles.titleRow, !!amount && styles.atTheEnd]}>
            {left}
            <AppText
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.5}
              size={size}
              type="engsemibold"
              color={appColors.cfff}
              style={styles.title}
            >
              {title}
            </AppText>
            {right}
          </View>
        </>
      )}
    </SmoothView>
  </AppTouchable>
);

const buttonSize = { width: dimensions.fullWidth - 30, height: 60 };

const styles = StyleSheet.create({
  touchable: { alignSelf: 'center' },
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 20 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, flexShrink: 1 },
  atTheEnd: { flexGrow: 1, justifyContent: 'flex-end' },
  title: { flexShrink: 1 },
});
