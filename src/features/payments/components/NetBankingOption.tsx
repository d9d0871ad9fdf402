import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { BankSvg } from './paymentIcons';

/** Opens the list of banks. */
export const NetBankingOption = ({ isActive, disableMessage }: OptionRowProps) => {
  const label = useLabel();
  const navigation = useNavigation();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <MethodRow
      picture={<BankSvg />}
      title={label('net_banking')}
      description={label('pay_directly_from_your_bank')}
      isActive={isActive}
      disableMessage={disableMessage}
    >
      {isActive && (
        <AppTouchable
          role="link"
          isDimming
          hitSlop={20}
          style={styles.link}
          onPress={() => navigation.navigate('net-banking-screen')}
        >
          <AppText color={brandColor} style={styles.underlined}>
            {label('more_banks')}
          </AppText>
        </AppTouchable>
      )}
    </MethodRow>
  );
};

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
