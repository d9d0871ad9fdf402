import { StyleSheet, View } from 'react-native';
import { VersionLine } from '@/info/components/VersionLine';
import { useLabel } from '@/shell/label';
import { VelmoraBrandLogo } from '@/ui/icons/brandIcons';
import { AppText } from '@/ui/text/AppText';
import { normalize } from '@/ui/text/normalize';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { AlsoLikeCategories } from './AlsoLikeCategories';
import { ContactOutletFooter } from './ContactOutletFooter';

export const FoodListFooter = () => {
  const label = useLabel();
  return (
    <View style={styles.footer}>
      <AlsoLikeCategories />
      <ContactOutletFooter />
      <View style={styles.credit}>
        <AppText size={12} color={appColors.c7c7f8b}>
          {label('powered_by', 'Powered by')}
        </AppText>
        <VelmoraBrandLogo width={dimensions.fullWidth / 3} height={30} />
        <VersionLine />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  footer: {
    marginTop: 8,
    paddingTop: 24,
    paddingBottom: 250,
    borderTopLeftRadius: normalize(15),
    borderTopRightRadius: normalize(15),
    backgroundColor: appColors.cf8f8f8,
  },
  credit: {
    alignItems: 'flex-start',
    gap: 8,
    marginHorizontal: 15,
    paddingVertical: 20,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
  },
});
