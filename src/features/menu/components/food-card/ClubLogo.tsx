import { useAppSelector } from '@/store/hooks';
import { selectUserMembershipData } from '@/store/slices/userState';
import { AppFastImage } from '@/ui/items/AppFastImage';

/** Shown within a text instead of the club's name. */
export const ClubLogo = ({ size }: { size: number }) => {
  const uri = useAppSelector((state) => selectUserMembershipData(state).club_membership?.image_url);
  return uri ? (
    <AppFastImage
      source={{ uri }}
      hideLoaderAndHideErrorView
      contentFit="contain"
      style={{ width: size, height: size }}
    />
  ) : null;
};
