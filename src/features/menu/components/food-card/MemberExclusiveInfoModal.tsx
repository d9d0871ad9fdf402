import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { CrossSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { CentredModal } from '@/ui/layout/CentredModal';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

// The titles may look swapped, but this is intentional.
const exclusive = {
  title: 'Want this deal?',
  body: 'It’s exclusive to members—get your pass in the Membership tab on the Home screen.',
};
const cheaper = {
  title: 'Can’t order this yet?',
  body: 'It’s a member‑perk—grab your pass in the Membership tab.',
};

interface MemberExclusiveInfoModalProps {
  isVisible: boolean;
  onClose: () => void;
  /** True if only members can order the dish, false if it is just cheaper for them. */
  is_exclusive: boolean;
}

/** Explains that a dish or its lower price is only for members, and how to become a member. */
export const MemberExclusiveInfoModal = ({ isVisible, onClose, is_exclusive }: MemberExclusiveInfoModalProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const { title, body } = is_exclusive ? exclusive : cheaper;
  return (
    <CentredModal isVisible={isVisible} onClose={onClose} label={title} entrance="fade" contentStyle={styles.content}>
      <View style={styles.top}>
        <AppText role="heading" type="bold" size={16} color={brandColor} style={styles.title}>
          {title}
        </AppText>
        <AppTouchable isDimming aria-label={label('close', 'Close')} onPress={onClose}>
          <CrossSvg fill={appColors.crgba062} width={15} height={15} />
        </AppTouchable>
      </View>
      <AppText size={14} color={appColors.crgba087} lineHeight={21} style={styles.body}>
        {body}
      </AppText>
    </CentredModal>
  );
};

const styles = StyleSheet.create({
  content: { padding: 20, gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  body: { lineHeight: 21, textAlign: 'justify' },
});
