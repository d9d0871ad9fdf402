import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppDispatch } from '@/store/hooks';

/** The menu did not arrive. Where the outlet is only known from the last visit, trying again chooses one first. */
export const MenuMissing = () => {
  const dispatch = useAppDispatch();
  return (
    <NotLoaded
      isPage
      message={useLabel()('menu_not_loaded', 'The menu could not be loaded')}
      onTryAgain={() => dispatch(checkLocationPermissionStatusAndFetchOutletList())}
    />
  );
};
