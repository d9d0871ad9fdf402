import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { CelebrationPicture } from '../components/rewardPictures';
import { BigAmount, RewardPopUp } from '../components/RewardPopUp';

const SIZE = 60;

/** Welcomes a new guest with their first points. */
export const CustomerRewardsEarning = (props: ModalProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const points = useAppSelector((state) => state.uiModalsState.customersEarnedRewardsPoints);
  return (
    <RewardPopUp
      {...props}
      title={`${label('congratulation', 'Congratulations')}!`}
      pictureSize={SIZE}
      closeColor={brandColor}
      picture={<CelebrationPicture size={SIZE} />}
    >
      <AppText type="engsemibold" size={16} color={appColors.crgba087}>
        {label('you_have_just_earn', 'You have just earned')}
      </AppText>
      <BigAmount>{String(points ?? '')}</BigAmount>
      <AppText type="engsemibold" size={18} uppercase numberOfLines={1} color={appColors.crgba087}>
        {label('cashback_txt', 'cashback')}
      </AppText>
    </RewardPopUp>
  );
};
