import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';
import type { OutletBanner } from '@/constants/records/offer';
import { useServiceState } from '@/features/menu/components/useServiceState';
import { BannerDots } from '@/ui/items/BannerDots';
import { dimensions } from '@/ui/tokens/dimensions';
import { BannerLink } from './BannerLink';

interface BannerCarouselProps {
  bannerData: OutletBanner[];
  height: number;
  scrollAnimationDuration?: number;
}

const AUTOPLAY_MS = 2000;

/** Shows one banner after the other. While nothing can be ordered, shows only the first one. */
export const BannerCarousel = ({ bannerData, height, scrollAnimationDuration = 300 }: BannerCarouselProps) => {
  const isOpen = useServiceState() === 'open';
  const isFocused = useIsFocused();
  const isMotionReduced = useReducedMotion();
  const carousel = useRef<CarouselRef>(null);
  const [page, setPage] = useState(0);
  const [first] = bannerData;
  const look = { style: styles.page, pictureStyle: [styles.picture, { height }] };
  if (!first) return null;
  if (bannerData.length === 1 || !isOpen) {
    return (
      <View style={styles.single}>
        <BannerLink banner={first} {...look} />
      </View>
    );
  }

  return (
    <View>
      <Carousel
        ref={carousel}
        data={bannerData}
        style={{ width: dimensions.fullWidth, height }}
        loop
        autoplay={isFocused && !isMotionReduced}
        autoplayInterval={AUTOPLAY_MS}
        animation={{ type: 'timing', duration: scrollAnimationDuration }}
        onConfigurePanGesture={(gesture) => gesture.activeOffsetX([-10, 10])}
        onSnapToItem={setPage}
        renderItem={({ item }) => <BannerLink banner={item} {...look} />}
      />
      <BannerDots
        count={bannerData.length}
        page={page % bannerData.length}
        onPress={(index) => {
          setPage(index);
          carousel.current?.scrollTo({ index, animated: true });
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  single: { marginBottom: 16 },
  page: { paddingHorizontal: 16 },
  picture: { borderRadius: 8 },
});
