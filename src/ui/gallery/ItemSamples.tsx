import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { FoodTypeMarker } from '@/ui/items/FoodTypeMarker';
import { QuantityStepper } from '@/ui/items/QuantityStepper';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { Sample, SampleRow } from './Sample';

const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 90"><path fill="#fbe7c6" d="M0 0h90v90H0z"/><circle cx="45" cy="45" r="30" fill="#e1b12c"/><circle cx="45" cy="45" r="23" fill="#e52e3b"/></svg>',
)}`;

const LiveStepper = ({ size }: { size?: { width: number; height: number } }) => {
  const [quantity, setQuantity] = useState(1);
  return (
    <QuantityStepper
      quantity={quantity}
      size={size}
      onQuantityUpdate={(direction) =>
        setQuantity((count) => Math.max(0, count + (direction === 'increment' ? 1 : -1)))
      }
    />
  );
};

const tint = { tintHeight: 4.5, tintWidth: 4.5 };
const small = { height: 10, width: 10, borderWidth: 1, borderRadius: 3 };

export const ItemSamples = () => (
  <>
    <SampleRow>
      <Sample name="Vegetarian">
        <FoodTypeMarker isVegetarian style={{}} />
      </Sample>
      <Sample name="Non-vegetarian">
        <FoodTypeMarker isNotVegetarian style={{}} />
      </Sample>
      <Sample name="Egg">
        <FoodTypeMarker isContainsEgg style={{}} />
      </Sample>
      <Sample name="Small">
        <View style={styles.pair}>
          <FoodTypeMarker isVegetarian style={small} tintStyle={tint} />
          <FoodTypeMarker isNotVegetarian style={small} tintStyle={tint} />
        </View>
      </Sample>
    </SampleRow>
    <SampleRow>
      <Sample name="Counting">
        <LiveStepper />
      </Sample>
      <Sample name="Updating">
        <QuantityStepper quantity={2} showLoader onQuantityUpdate={() => {}} />
      </Sample>
      <Sample name="Three digits">
        <QuantityStepper quantity={125} onQuantityUpdate={() => {}} />
      </Sample>
      <Sample name="120 by 40">
        <LiveStepper size={{ width: 120, height: 40 }} />
      </Sample>
    </SampleRow>
    <SampleRow>
      <Sample name="Picture">
        <AppFastImage source={{ uri: picture }} style={styles.picture} accessibilityLabel="Pizza" />
      </Sample>
      <Sample name="With a child">
        <AppFastImage source={{ uri: picture }} style={styles.picture}>
          <AppText type="bold" style={styles.badge}>
            New
          </AppText>
        </AppFastImage>
      </Sample>
      <Sample name="None">
        <AppFastImage source={{ uri: '' }} style={styles.picture} />
      </Sample>
      <Sample name="With a loader">
        <AppFastImage
          showBackgroundColor
          source={{ uri: '' }}
          style={styles.picture}
          loader={() => <ActivityIndicator aria-label="Loading" color={appColors.c575757} style={styles.spinner} />}
        />
      </Sample>
    </SampleRow>
    <Sample name="Section separator">
      <SectionSeparator />
    </Sample>
  </>
);

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 6 },
  picture: { width: 72, height: 72, borderRadius: 12 },
  badge: { backgroundColor: appColors.cfff, alignSelf: 'flex-start', margin: 6, paddingHorizontal: 4 },
  spinner: { flex: 1 },
});
