import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { modeNameFont } from '@/features/outlets/components/SmallModeName';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { EvenTexts } from '@/ui/text/EvenTexts';
import { Ruler } from '@/ui/text/Ruler';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { filterOffers, filterVouchers } from '../../actions/filterOffers';
import { ModeSegment } from './ModeSegment';
import { type ModeTabViewProps, useModeChoice } from './useModeChoice';

interface VoucherModeTabViewProps extends ModeTabViewProps {
  /** What the tabs filter. Defaults to offers. */
  type?: 'vouchers';
}

const usualWidth = 62;
const longestWidth = (dimensions.fullWidth - 32) / 3;
const DIVIDER = 1;
/** Heights for names with one line and with two lines. */
const heights = [23, 34];

/** Small tabs that choose the ordering mode for vouchers or store offers. */
export const VoucherModeTabView = ({ type, ...props }: VoucherModeTabViewProps) => {
  const dispatch = useAppDispatch();
  const brandColor = useAppSelector(selectBrandColor);
  const [longestName, setLongestName] = useState(0);
  const isRoomy = longestName + 2 * DIVIDER < usualWidth - 1;
  const width = isRoomy ? usualWidth : Math.min(longestName + 12, longestWidth);
  const { listed, activeIndex, sliding, onPress } = useModeChoice({
    ...props,
    segmentWidth: width,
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
  const names = listed.map(({ label }) => label);
  return (
    <View role="tablist" style={[styles.track, { borderColor: brandColor }]}>
      <EvenTexts {...modeNameFont} texts={names} maxWidth={width - 2 * DIVIDER}>
        {(look) => {
          const segment = { width, height: heights[look.numberOfLines - 1] };
          return (
            <>
              {activeIndex >= 0 && (
                <Animated.View style={[styles.highlight, segment, corners, { backgroundColor: brandColor }, sliding]} />
              )}
              {listed.map((mode, index) => (
                <ModeSegment
                  key={mode.key}
                  name={mode.label}
                  isActive={index === activeIndex}
                  look={look}
                  onPress={() => onPress(mode)}
                  style={[
                    segment,
                    styles.segment,
                    index < listed.length - 1 && { borderRightWidth: DIVIDER, borderRightColor: brandColor },
                  ]}
                />
              ))}
            </>
          );
        }}
      </EvenTexts>
      <Ruler {...modeNameFont} texts={names} onMeasure={setLongestName} />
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
