import { View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';

/** Stands for the screens that are not built yet, and always offers the way back. */
export const ComesLaterScreen = () => {
  const label = useLabel();
  const goBack = useGoBack();

  return (
    <ScreenFrame header={<DrawerScreensHeader title="" onBack={goBack} />}>
      <View style={{ padding: 24 }}>
        <AppText size={16} type="medium">
          {label('coming_soon', 'Coming soon')}
        </AppText>
      </View>
    </ScreenFrame>
  );
};
