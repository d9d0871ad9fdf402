import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo, selectBrandColor } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { GradientPill } from '@/ui/items/GradientPill';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { dimensions } from '@/ui/tokens/dimensions';
import { isExhausted, usesLeft } from '../../rules/usage';
import { TermsConditionModal } from '../TermsConditionModal';
import { PercentageBackground } from './PercentageBackground';

/** Scales a size from the design, which is 395 pixels wide. */
const scaled = (size: number) => (size * dimensions.fullWidth) / 395;

export const CARD_WIDTH = scaled(185);
const TITLE_LINE = 18;

/** Shows one of the outlet's offers. "Show more" opens its terms. */
export const OfferCard = ({ item }: { item: OutletOffer }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const uri = useAppSelector(selectAppFooterLogo);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const remainingUses = usesLeft(item, isLoggedIn);
  const [isOpen, setIsOpen] = useState(false);
  const [titleLines, setTitleLines] = useState(1);
  const more = label('show_more', 'show more');
  return (
    <View style={[styles.card, isExhausted(item) && styles.usedUp]}>
      <PercentageBackground color={brandColor} />
      <View style={styles.top}>
        <AppFastImage
          source={{ uri }}
          contentFit="contain"
          priority="high"
          hideLoaderAndHideErrorView
          style={styles.logo}
        />
        {remainingUses > 0 && <GradientPill text={`x${remainingUses} usable`} size={10} style={styles.badge} />}
      </View>
      <View style={{ paddingTop: titleLines > 1 ? 10 : 27 }}>
        <AppText
          numberOfLines={2}
          lineHeight={TITLE_LINE}
          onLayout={({ nativeEvent }) => setTitleLines(Math.round(nativeEvent.layout.height / TITLE_LINE))}
          style={styles.title}
        >
          {item.title}
        </AppText>
        <AppTouchable
          isDimming
          aria-label={`${more}: ${item.title ?? ''}`}
          onPress={() => setIsOpen(true)}
          style={styles.more}
        >
          <AppText size={12} uppercase color={brandColor}>
            {more}
          </AppText>
        </AppTouchable>
      </View>
      <TermsConditionModal isOffer item={item} modalVisible={isOpen} setModalVisible={setIsOpen} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    width: CARD_WIDTH,
    height: scaled(166),
    padding: 10,
    borderRadius: 8,
    borderCurve: 'continuous',
    overflow: 'hidden',
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.12)',
  },
  usedUp: { opacity: 0.5 },
  top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  logo: { width: scaled(57), height: scaled(57) },
  badge: { paddingHorizontal: scaled(12), paddingVertical: scaled(7) },
  title: { lineHeight: TITLE_LINE },
  more: { alignSelf: 'flex-start', marginTop: 4, marginBottom: 8 },
});
