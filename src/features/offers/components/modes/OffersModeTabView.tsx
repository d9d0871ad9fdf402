import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { modeNameFont } from '@/features/outlets/components/SmallModeName';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { EvenTexts } from '@/ui/text/EvenTexts';
import { appColors } from '@/ui/tokens/colors';
import { filterOffers } from '../../actions/filterOffers';
import { ModeSegment, SEGMENT_PADDING } from './ModeSegment';
import { type ModeTabViewProps, useModeChoice } from './useModeChoice';

const segment = { width: 88, height: 32 };

/** Tabs that choose the ordering mode for the offers. Hidden if the outlet has only one mode. */
export const OffersModeTabView = (props: ModeTabViewProps) => {
  const dispatch = useAppDispatch();
  const brandColor = useAppSelector(selectBrandColor);
  const allOffers = useAppSelector((state) => state.offerState.allOffers);
  const { modes, activeIndex, slidingStyle, onPress } = useModeChoice({
    ...props,
    segmentWidth: segment.width,
    allOffers,
    filter: (activeTab) => dispatch(filterOffers({ activeTab })),
  });
  return (
    <View style={styles.band}>
      {modes.length > 1 && (
        <SmoothView
          role="tablist"
          squircleParams={{ cornerRadius: 10, cornerSmoothing: 1, fillColor: appColors.cebebeb }}
          style={[styles.track, { width: segment.width * modes.length, height: segment.height }]}
        >
          {activeIndex >= 0 && (
            <Animated.View style={[styles.highlight, segment, { backgroundColor: brandColor }, slidingStyle]} />
          )}
          <EvenTexts
            {...modeNameFont}
            texts={modes.map(({ label }) => label)}
            maxWidth={segment.width - 2 * SEGMENT_PADDING}
          >
            {(look) =>
              modes.map((mode, index) => (
                <ModeSegment
                  key={mode.key}
                  name={mode.label}
                  isActive={index === activeIndex}
                  look={look}
                  onPress={() => onPress(mode)}
                  style={segment}
                />
              ))
            }
          </EvenTexts>
        </SmoothView>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  band: { alignItems: 'center', paddingTop: 15, paddingBottom: 25, backgroundColor: appColors.cfff },
  track: { flexDirection: 'row' },
  highlight: { position: 'absolute', borderRadius: 10, borderCurve: 'continuous' },
});
