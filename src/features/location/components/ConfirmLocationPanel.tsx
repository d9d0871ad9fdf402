import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { fetchOutLet } from '@/features/outlets/actions/fetchOutLet';
import { useLabel } from '@/shell/label';
import { useAppDispatch } from '@/store/hooks';
import { AppButton } from '@/ui/shapes/AppButton';
import { useLeaveForHome } from './useLeaveForHome';

/** Ends the first run with the place as it is. */
export const ConfirmLocationPanel = ({ isWaiting }: { isWaiting: boolean }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();

  const { isLeaving, leave } = useLeaveForHome();

  const onConfirmLocation = () => {
    trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
    void dispatch(fetchOutLet());
    leave();
  };
  return (
    <AppButton
      title={label('confirm_location')}
      titleStyle={{ textTransform: 'uppercase' }}
      isBusy={isWaiting || isLeaving}
      onPress={onConfirmLocation}
    />
  );
};
