import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';
import { PAYTM_OPTION, UPI_INTENT_METHOD } from '@/constants/appConstants';
import type { UPIApp } from '@/constants/records/payment';
import { system } from '@/platform/system';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectHasUPIApps, selectSelectedPaymentOption } from '@/store/slices/paymentState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { paymentWithUpiApp } from '../actions/paytmPayments';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { UPISvg } from './upiPictures';
import { useMethodChoice } from './useMethodChoice';
import { usePay } from './usePay';

/** The approximate width of the row's margins plus the gaps between five apps. */
const marginsAndGaps = 152;
const diameter = (dimensions.fullWidth - marginsAndGaps) / 5;

/** Lists UPI apps. A press on one starts the payment and opens the app. */
export const UPIApps = ({ isActive, disableMessage }: OptionRowProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const apps = useAppSelector((state) => state.paymentState.upiApps);
  const hasApps = useAppSelector(selectHasUPIApps);
  const { methodId: paymentMethodId, choose } = useMethodChoice(PAYTM_OPTION, UPI_INTENT_METHOD);
  const hasSelection = useAppSelector(selectSelectedPaymentOption) !== null;
  const [chosenApp, setChosenApp] = useState<string>();
  const { isPaying, pay } = usePay();
  // TRY OTHERS and the forms for new cards and UPI ids deselect the method. Then no app is highlighted.
  if (chosenApp && !hasSelection) setChosenApp(undefined);

  const payWith = ({ name }: UPIApp) => {
    if (isPaying) return;
    setChosenApp(name);
    choose();
    void pay(paymentWithUpiApp({ paymentMethodId, pspApp: name, osType: system }));
  };
  if (!hasApps) return null;
  return (
    <MethodRow
      picture={<UPISvg />}
      title={label('upi_intent_heading', 'BHIM UPI')}
      description={label('select_your_upi_app', 'Select your UPI app')}
      isActive={isActive}
      disableMessage={disableMessage}
    >
      {isActive && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.apps}>
          {apps.length === 0 && <ActivityIndicator color={brandColor} style={styles.waiting} />}
          {apps.map((app) => (
            <AppTouchable
              key={app.name}
              isDimming
              hitSlop={0}
              aria-label={app.name}
              style={[styles.app, app.name === chosenApp && styles.chosen]}
              onPress={() => payWith(app)}
            >
              <AppFastImage source={{ uri: app.iconUrl }} contentFit="contain" style={styles.picture} />
            </AppTouchable>
          ))}
        </ScrollView>
      )}
    </MethodRow>
  );
};

const styles = StyleSheet.create({
  apps: { gap: 15 },
  app: {
    width: diameter,
    height: diameter,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: appColors.cc9c9c9,
    borderRadius: diameter / 2,
  },
  waiting: { width: diameter, height: diameter },
  chosen: { borderWidth: 2, borderColor: appColors.c00a03e },
  picture: { width: diameter - 10, height: diameter - 10, borderRadius: diameter / 2 },
});
