import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { fetchOutLet } from '@/features/outlets/actions/fetchOutLet';
import { useLabel } from '@/shell/label';
import { useAppDispatch } from '@/store/hooks';
import { AppButton } from '@/ui/shapes/AppButton';
import { useGoHome } from './useGoHome';

/** Confirms the location on the map, which completes the setup that guests go through on their first launch. */
export const ConfirmLocationPanel = ({ isWaiting }: { isWaiting: boolean }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();

  const { isLeaving, goHome } = useGoHome();

  const onConfirmLocation = () => {
    trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
    void dispatch(fetchOutLet());
    goHome();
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
