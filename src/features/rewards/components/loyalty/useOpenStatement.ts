import { useNavigation } from '@react-navigation/native';
import { fetchRewardsStatement } from '@/features/account/actions/fetchRewardsStatement';
import { useAppDispatch } from '@/store/hooks';
import { thisMonth } from '../../rules/statementPeriod';

/** Opens the statement of this month, which is on its way by then. */
export const useOpenStatement = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  return () => {
    void dispatch(fetchRewardsStatement(thisMonth()));
    navigation.navigate('rewards-statement');
  };
};
