import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { fetchOutLet } from '@/features/outlets/actions/fetchOutLet';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { useAppDispatch } from '@/store/hooks';
import { AppButton } from '@/ui/shapes/AppButton';

/** Ends the first run with the place as it is. */
export const ConfirmLocationPanel = ({ isWaiting }: { isWaiting: boolean }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();

  const onConfirmLocation = () => {
    trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
    void dispatch(fetchOutLet());
    resetNavigationStack({ screenName: 'home' });
  };
  return (
    <AppButton
      title={label('confirm_location')}
      titleStyle={{ textTransform: 'uppercase' }}
      isBusy={isWaiting}
      onPress={onConfirmLocation}
    />
  );
};
