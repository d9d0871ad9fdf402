import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { ModalTitleHeader, sheetMargin } from '../components/ModalTitleHeader';
import { TextWithEmail } from '../components/TextWithEmail';

const textLook = {
  size: 14,
  type: 'light',
  color: appColors.crgba087,
  lineHeight: 22,
  style: { lineHeight: 22 },
} as const;

/** Shows the terms or the privacy policy, depending on the text of the link that was pressed. */
export const TermsModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const pages = useAppSelector((state) => state.applicationState.restaurantLegals);
  const type = useAppSelector((state) => state.uiModalsState.termsModalType);
  const textOf = (name: string) => pages.find((page) => page.name === name)?.descriptionContent ?? '';

  const isTerms = type === label('terms', 'Terms & Conditions');
  const isPrivacyPolicy = !isTerms && type === label('privacy_policy', 'Privacy Policy');
  const title = isTerms || isPrivacyPolicy ? (type ?? '') : '';

  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      label={title}
      height="70%"
      hideMs={10}
      header={<ModalTitleHeader title={title} onClose={onClose} closeHitSlop={40} titleProps={{ uppercase: false }} />}
    >
      <View style={styles.text}>
        {isTerms && <AppText {...textLook}>{textOf('terms_conditions')}</AppText>}
        {isPrivacyPolicy && <TextWithEmail {...textLook}>{textOf('privacy_policy')}</TextWithEmail>}
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({ text: { paddingHorizontal: sheetMargin, paddingTop: 4, paddingBottom: 24 } });
