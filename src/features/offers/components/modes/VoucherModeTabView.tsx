import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { smallLetters } from '@/features/outlets/components/SmallModeName';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { Ruler } from '@/ui/text/Ruler';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { filterOffers, filterVouchers } from '../../actions/filterOffers';
import { ModeSegment } from './ModeSegment';
import { type ModeTabViewProps, useModeChoice } from './useModeChoice';

interface VoucherModeTabViewProps extends ModeTabViewProps {
  /** What a press filters; offers if it is not said. */
  type?: 'vouchers';
}

const usualWidth = 62;
const longestWidth = (dimensions.fullWidth - 32) / 3;
const DIVIDER = 1;

/** The small choice of an ordering mode above vouchers and store offers. */
export const VoucherModeTabView = ({ type, ...props }: VoucherModeTabViewProps) => {
  const dispatch = useAppDispatch();
  const brandColor = useAppSelector(selectBrandColor);
  const [longestName, setLongestName] = useState(0);
  // Too low for a second line, it grows with its names.
  const isRoomy = longestName + 2 * DIVIDER <= usualWidth;
  const segment = { width: isRoomy ? usualWidth : Math.min(longestName + 12, longestWidth), height: 23 };
  const { listed, activeIndex, sliding, onPress } = useModeChoice({
    ...props,
    segmentWidth: segment.width,
    all: useAppSelector(({ offerState }) => (type === 'vouchers' ? offerState.allVouchers : offerState.allOffers)),
    filter: (activeTab) => dispatch(type === 'vouchers' ? filterVouchers({ activeTab }) : filterOffers({ activeTab })),
  });
  if (listed.length <= 1) return null;
  const [left, right] = [activeIndex === 0 ? 4 : 0, activeIndex === listed.length - 1 ? 4 : 0];
  const corners = {
    borderTopLeftRadius: left,
    borderBottomLeftRadius: left,
    borderTopRightRadius: right,
    borderBottomRightRadius: right,
  };
  return (
    <View role="tablist" style={[styles.track, { borderColor: brandColor }]}>
      {activeIndex >= 0 && (
        <Animated.View style={[styles.highlight, segment, corners, { backgroundColor: brandColor }, sliding]} />
      )}
      {listed.map((mode, index) => (
        <ModeSegment
          key={mode.key}
          name={mode.label}
          isActive={index === activeIndex}
          onPress={() => onPress(mode)}
          style={[
            segment,
            styles.segment,
            index < listed.length - 1 && { borderRightWidth: DIVIDER, borderRightColor: brandColor },
          ]}
        />
      ))}
      <Ruler {...smallLetters} texts={listed.map(({ label }) => label)} onMeasure={setLongestName} />
    </View>
  );
};

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    alignSelf: 'center',
    borderWidth: 1,
    borderRadius: 5,
    backgroundColor: appColors.cfff,
  },
  segment: { paddingHorizontal: 0 },
  highlight: { position: 'absolute' },
});
