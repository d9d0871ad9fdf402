import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';
import { type ChoiceProps, ChoiceRow } from './ChoiceRow';

export const Checkbox = (props: ChoiceProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const colors = props.isChecked
    ? { backgroundColor: brandColor, borderColor: brandColor }
    : { backgroundColor: appColors.cfff, borderColor: appColors.c898989 };
  const mark = (
    <View style={[styles.box, colors]}>
      <Svg width={12} height={10}>
        <Path d="M1.5 5l3 3.2l6-6.4" fill="none" stroke={appColors.cfff} strokeWidth={2} strokeLinecap="round" />
      </Svg>
    </View>
  );
  return <ChoiceRow {...props} role="checkbox" mark={mark} />;
};

const styles = StyleSheet.create({
  box: { width: 20, height: 20, borderWidth: 2, borderRadius: 5, alignItems: 'center', justifyContent: 'center' },
});
