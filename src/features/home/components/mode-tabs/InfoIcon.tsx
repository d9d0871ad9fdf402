import { View } from 'react-native';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { checkIsOrderingModeOff } from '@/features/outlets/rules/checkIsOff';
import { useNow } from '@/shell/useNow';
import { icon } from '@/ui/icons/icon';
import { appColors } from '@/ui/tokens/colors';

const Info = icon<'fill'>(
  [
    'M128 24a104 104 0 1 0 104 104A104 104 0 0 0 128 24m-4 48a12 12 0 1 1-12 12a12 12 0 0 1 12-12m12 112a16 16 0 0 1-16-16v-40a8 8 0 0 1 0-16a16 16 0 0 1 16 16v40a8 8 0 0 1 0 16',
    24,
    24,
    208,
    208,
  ],
  appColors.cgray,
  [15, 15],
);

/** Shown next to an ordering mode that is off. */
export const InfoIcon = ({ data, isSelected }: { data: OrderingModeTab; isSelected: boolean }) => {
  const now = useNow();
  if (data.isStatic || !checkIsOrderingModeOff({ orderingModeData: data }, now)) return null;
  return (
    <View style={{ marginLeft: 5 }}>
      <Info fill={isSelected ? appColors.cf0f0f0 : appColors.cgray} />
    </View>
  );
};
