import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { HelpPage } from '@/constants/records/outlet';
import { fetchRestaurantLegals } from '@/features/restaurant/actions/fetchRestaurantLegals';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useGoBack } from '@/shell/useGoBack';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectLanguage } from '@/store/slices/applicationState';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { NoBillPayments } from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { HelpLoader } from '../components/HelpLoader';

const NoPages = () => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <EmptyStateView
      icon={<NoBillPayments color={brandColor} />}
      title={label('no_help_pages', 'Nothing to read yet')}
      description={label('no_help_pages_desc', 'The restaurant has not added any help pages yet.')}
    />
  );
};

const PageLink = ({ page: { displayName, descriptionContent } }: { page: HelpPage }) => {
  const navigation = useNavigation();
  const open = () => navigation.navigate('help-content-screen', { content: descriptionContent, header: displayName });
  return (
    <AppTouchable role="link" isDimming hitSlop={0} onPress={open} style={styles.page}>
      <AppText size={16} color={appColors.crgba087} style={styles.name}>
        {displayName}
      </AppText>
      <ForwardArrowSvg fill={appColors.c898989} />
    </AppTouchable>
  );
};

const Pages = () => {
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectLanguage);
  const pages = useAppSelector((state) => state.applicationState.restaurantLegals);
  const { isLoading, isLost, tryAgain } = useLoad(() => dispatch(fetchRestaurantLegals()), language);

  if (isLoading) return <HelpLoader />;
  if (pages.length > 0) return pages.map((page) => <PageLink key={page.name} page={page} />);
  return isLost ? <NotLoaded isPage onTryAgain={tryAgain} /> : <NoPages />;
};

export const HelpScreen = () => {
  const label = useLabel();
  const goBack = useGoBack();
  return (
    <ScreenFrame header={<DrawerScreensHeader title={label('help', 'Help')} onBack={goBack} />}>
      <Pages />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  page: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    marginHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appColors.crgba02,
  },
  name: { flex: 1 },
});
