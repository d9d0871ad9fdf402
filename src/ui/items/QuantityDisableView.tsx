import { StyleSheet, View } from 'react-native';
import { minus, plus } from '../icons/drawings';
import { icon, withMargin } from '../icons/icon';
import { SmoothView } from '../shapes/SmoothView';
import { AppText } from '../text/AppText';
import { appColors } from '../tokens/colors';

const Minus = icon<never>(withMargin(minus), appColors.cgray, [16, 16]);
const Plus = icon<never>(withMargin(plus), appColors.cgray, [16, 16]);

/** Looks like `QuantityStepper`, but the quantity can't be changed. */
export const QuantityDisableView = ({ quantity }: { quantity: number }) => (
  <SmoothView
    squircleParams={{
      cornerRadius: 8,
      cornerSmoothing: 1,
      fillColor: appColors.cfff,
      strokeColor: appColors.cgray,
      strokeWidth: StyleSheet.hairlineWidth,
    }}
    style={styles.row}
  >
    {/* In browsers, icons without a view would be behind the white shape. */}
    <View>
      <Minus />
    </View>
    <View style={styles.count}>
      <AppText size={13} type="engsemibold" color={appColors.cgray}>
        {quantity}
      </AppText>
    </View>
    <View>
      <Plus />
    </View>
  </SmoothView>
);

const styles = StyleSheet.create({
  row: { width: 90, height: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  count: {
    width: 29.5,
    // Less tall than the row, so that it doesn't cover the outline.
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.cededed,
  },
});
