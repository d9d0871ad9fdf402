import { logAnalyticsEvent } from '@/engage/actions/analytics';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleCustomerRewardsEarningModal } from '@/store/setters/modals';
import { selectUserData } from '@/store/slices/userState';
import type { ModalProps } from '@/ui/layout/modalProps';
import { FormSheet } from '../components/forms/FormSheet';
import { SignUpForm } from '../components/forms/SignUpForm';

const registration = { REGISTRATION_METHOD: 'otpVerifiedUser' };

/** Opens after a login if the profile is incomplete. Stays hidden while an app update is offered. */
export const SignUpModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isUpdating = useAppSelector((state) => state.uiModalsState.isVisibleAppUpdateModal);
  const customer = useAppSelector(selectUserData);

  /** Despite its name, this is only called after the server has saved the profile. */
  const onCreateAccountButtonPress = () => {
    onClose();
    void logAnalyticsEvent({
      eventName: 'EVENT_NAME_COMPLETED_REGISTRATION',
      googleAnalyticsParams: registration,
      facebookAnalyticsParams: registration,
    });
    const customersEarnedRewardsPoints = customer?.reward_points;
    if (Number(customersEarnedRewardsPoints))
      dispatch(toggleCustomerRewardsEarningModal({ isVisible: true, customersEarnedRewardsPoints }));
  };

  return (
    <FormSheet isVisible={isVisible && !isUpdating} onClose={onClose} title={label('signup', 'Signup')}>
      <SignUpForm handleFooterButtonNavigation={onCreateAccountButtonPress} />
    </FormSheet>
  );
};
