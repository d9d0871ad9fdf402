import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { headerShadow } from '@/ui/tokens/headerShadow';

export type OffersPage = 'VOUCHERS' | 'STORE_OFFERS';

interface OffersSubTabsProps {
  page: OffersPage;
  onChange: (page: OffersPage) => void;
}

export const OffersSubTabs = ({ page, onChange }: OffersSubTabsProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const pages = [
    ['VOUCHERS', label('voucher', 'VOUCHERS')],
    ['STORE_OFFERS', label('store_offers', 'STORE OFFERS')],
  ] as const;
  return (
    <View role="tablist" style={styles.row}>
      {pages.map(([name, title]) => {
        const isActive = name === page;
        return (
          <AppTouchable
            key={name}
            role="tab"
            aria-selected={isActive}
            hitSlop={5}
            onPress={() => onChange(name)}
            style={[styles.tab, { borderColor: brandColor, backgroundColor: isActive ? brandColor : appColors.cfff }]}
          >
            <AppText
              size={16}
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.6}
              color={isActive ? appColors.cfff : brandColor}
            >
              {title}
            </AppText>
          </AppTouchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    zIndex: 1,
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: appColors.cfff,
    boxShadow: headerShadow(),
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 20,
  },
});
