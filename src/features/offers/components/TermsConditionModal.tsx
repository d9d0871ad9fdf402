import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { CrossSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { isBlank, termsOf } from '../rules/offerTexts';

interface TermsConditionModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  item?: OutletOffer;
  /** Also shows the coupon code. Vouchers don't have one. */
  isOffer?: boolean;
}

const CodeChip = ({ code }: { code?: string | null }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const backgroundColor = getBrandColorWithOpacity(0.06, brandColor);
  return (
    <View style={styles.code}>
      <View style={[styles.chip, { borderColor: brandColor, backgroundColor }]}>
        <AppText size={16} color={brandColor}>
          {`${label('coupon_code', 'Coupon Code')}: `}
          <AppText type="bold" size={17} color={brandColor}>
            {code}
          </AppText>
        </AppText>
      </View>
    </View>
  );
};

export const TermsConditionModal = ({ modalVisible, setModalVisible, item, isOffer }: TermsConditionModalProps) => {
  const label = useLabel();
  const onClose = () => setModalVisible(false);
  const heading = label('terms_and_conditions', 'Terms & Conditions');
  return (
    <BottomSheet
      isVisible={modalVisible}
      onClose={onClose}
      // A tap on the backdrop doesn't close the sheet, but the back button does.
      onDismiss={(way) => way === 'back' && onClose()}
      label={heading}
      blur={10}
      showMs={500}
      maxHeight="86%"
      style={styles.sheet}
      contentStyle={styles.content}
      header={
        <>
          <AppTouchable isDimming aria-label={label('close', 'Close')} onPress={onClose} style={styles.close}>
            <CrossSvg fill={appColors.cfff} width={14} height={14} />
          </AppTouchable>
          <View style={styles.title}>
            <AppText role="heading" aria-level={1} type="engsemibold" size={18} color={appColors.crgba087}>
              {item?.title}
            </AppText>
            <AppText color={appColors.crgba062} lineHeight={20} style={styles.description}>
              {item?.description}
            </AppText>
          </View>
          {isOffer && <CodeChip code={item?.coupon_code} />}
        </>
      }
    >
      <View style={styles.terms}>
        <AppText type="engsemibold" size={16} color={appColors.crgba087}>
          {heading}
        </AppText>
        <View style={styles.rule} />
        {termsOf(item?.terms_and_conditions).map((term, index) =>
          isBlank(term) ? (
            <View key={index} style={styles.blank} />
          ) : (
            <AppText key={index} color={appColors.crgba062} lineHeight={20} style={styles.term}>
              {`• ${term.trim()}`}
            </AppText>
          ),
        )}
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { borderRadius: 0, backgroundColor: appColors.ctransparent },
  close: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    marginBottom: 15,
    borderRadius: 24,
    backgroundColor: appColors.c303031,
  },
  title: {
    zIndex: 1,
    padding: 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.14), 0 2px 6px rgba(0, 0, 0, 0.06)',
  },
  description: { marginTop: 5, lineHeight: 20 },
  code: { alignItems: 'center', paddingTop: 16, paddingHorizontal: 16, backgroundColor: appColors.cfff },
  content: { padding: 16, paddingBottom: 20, backgroundColor: appColors.cfff },
  chip: {
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderWidth: 1.8,
    borderStyle: 'dashed',
    borderRadius: 5,
  },
  terms: { padding: 15, borderWidth: 1, borderColor: appColors.ce6e6e6, borderRadius: 10, borderCurve: 'continuous' },
  rule: { height: 1, marginVertical: 15, backgroundColor: appColors.ce6e6e6 },
  term: { marginBottom: 4, marginHorizontal: 10, lineHeight: 20 },
  blank: { height: 4 },
});
