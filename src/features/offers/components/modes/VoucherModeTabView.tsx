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

const USUAL_WIDTH = 62;
/** Three segments fill the screen, except for its margins. */
const MAX_WIDTH = (dimensions.fullWidth - 32) / 3;
const NAME_MARGIN = 6;
const DIVIDER = 1;
const ONE_LINE_HEIGHT = 23;
const TWO_LINES_HEIGHT = 34;

/** Segments only get wider if the longest name needs more space. */
const segmentWidthFor = (longestNameWidth: number) => {
  // Subtract a point, because the measured width may be rounded.
  const fits = longestNameWidth + 2 * DIVIDER < USUAL_WIDTH - 1;
  return fits ? USUAL_WIDTH : Math.min(longestNameWidth + 2 * NAME_MARGIN, MAX_WIDTH);
};

/** Small tabs that choose the ordering mode for vouchers or store offers. */
export const VoucherModeTabView = ({ type, ...props }: VoucherModeTabViewProps) => {
  const dispatch = useAppDispatch();
  const brandColor = useAppSelector(selectBrandColor);
  const [longestNameWidth, setLongestNameWidth] = useState(0);
  const width = segmentWidthFor(longestNameWidth);
  const isForVouchers = type === 'vouchers';
  const allOffers = useAppSelector(({ offerState }) => (isForVouchers ? offerState.allVouchers : offerState.allOffers));
  const { modes, activeIndex, slidingStyle, onPress } = useModeChoice({
    ...props,
    segmentWidth: width,
    allOffers,
    filter: (activeTab) => dispatch(isForVouchers ? filterVouchers({ activeTab }) : filterOffers({ activeTab })),
  });
  if (modes.length <= 1) return null;
  const names = modes.map(({ label }) => label);
  const lastIndex = modes.length - 1;
  return (
    <View role="tablist" style={[styles.track, { borderColor: brandColor }]}>
      <EvenTexts {...modeNameFont} texts={names} maxWidth={width - 2 * DIVIDER}>
        {(look) => {
          const segment = { width, height: look.numberOfLines === 1 ? ONE_LINE_HEIGHT : TWO_LINES_HEIGHT };
          return (
            <>
              {activeIndex >= 0 && (
                <Animated.View
                  style={[
                    styles.highlight,
                    segment,
                    activeIndex === 0 && styles.roundLeft,
                    activeIndex === lastIndex && styles.roundRight,
                    { backgroundColor: brandColor },
                    slidingStyle,
                  ]}
                />
              )}
              {modes.map((mode, index) => (
                <ModeSegment
                  key={mode.key}
                  name={mode.label}
                  isActive={index === activeIndex}
                  look={look}
                  onPress={() => onPress(mode)}
                  style={[
                    segment,
                    styles.segment,
                    index < lastIndex && { borderRightWidth: DIVIDER, borderRightColor: brandColor },
                  ]}
                />
              ))}
            </>
          );
        }}
      </EvenTexts>
      <Ruler {...modeNameFont} texts={names} onMeasure={setLongestNameWidth} />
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
  roundLeft: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  roundRight: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
});
