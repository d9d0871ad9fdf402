import { StyleSheet } from 'react-native';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import type { EvenLook } from '@/ui/text/EvenTexts';
import { appColors } from '@/ui/tokens/colors';
import { ModeOffCrossIcon } from './ModeOffCrossIcon';
import { tabShape } from './tabShape';

interface TabItemProps {
  tab: OrderingModeTab;
  isOff: boolean;
  isSelected: boolean;
  onPressTab: (tab: OrderingModeTab) => void;
  tabWidth: number;
  look: EvenLook;
}

export const TabItem = ({ tab, isOff, isSelected, onPressTab, tabWidth, look }: TabItemProps) => (
  <AppTouchable
    role="tab"
    aria-selected={isSelected}
    disabled={isOff}
    hitSlop={{ top: 4, bottom: 4 }}
    onPress={() => onPressTab(tab)}
    style={[tabShape.box, { width: tabWidth }, isOff ? styles.off : styles.on]}
  >
    {isOff && <ModeOffCrossIcon />}
    <AppText {...tabShape.letters} {...look} style={tabShape.name} color={isOff ? appColors.cfff : appColors.c293142}>
      {tab.label || 'label'}
    </AppText>
  </AppTouchable>
);

const styles = StyleSheet.create({
  on: { backgroundColor: appColors.cfff, borderColor: appColors.ce2ddd },
  off: { backgroundColor: appColors.c898989, borderColor: appColors.ctransparent },
});
