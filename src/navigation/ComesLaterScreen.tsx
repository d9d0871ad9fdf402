import { View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';

/** Stands for the screens that are not built yet, and always offers the way back. */
export const ComesLaterScreen = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : resetNavigationStack({ screenName: 'home' }));

  return (
    <ScreenFrame header={<DrawerScreensHeader title="" onBack={leave} />}>
      <View style={{ padding: 24 }}>
        <AppText size={16} type="medium">
          {label('coming_soon', 'Coming soon')}
        </AppText>
      </View>
    </ScreenFrame>
  );
};
