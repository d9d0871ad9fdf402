import { ScrollView, StyleSheet, View } from 'react-native';
import { openExternalLink } from '@/features/outlets/actions/contactLinks';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { socialIcons } from '../sections/socialIcons';

/** The size of the icons before they are scaled. */
const ICON_SIZE = 32;

/** The sizes to which the icons are scaled. Links to other networks have an empty tile. */
const sizes: { [mediaName: string]: number } = {
  link_for_instagram: 60,
  link_for_facebook: 60,
  link_for_twitter: 60,
  link_for_linkedin: 50,
  link_for_youtube: 60,
};

export const SocialLinksSection = () => {
  const label = useLabel();
  const links = useAppSelector((state) => state.applicationState.socialLinks);
  return (
    <View style={styles.section}>
      <AppText role="heading" size={18} type="bold" numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
        {label('follow_us_on', 'Follow us on')}
      </AppText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.list}>
        {(links ?? []).map(({ media_name, link }, index) => {
          const size = sizes[media_name ?? ''];
          const Icon = socialIcons[media_name ?? ''];
          if (!link) return null;
          return (
            <AppTouchable
              key={index}
              role="link"
              aria-label={media_name?.replace('link_for_', '')}
              hitSlop={0}
              onPress={() => openExternalLink(link)}
              style={styles.tile}
            >
              {Icon && size !== undefined && (
                <View style={{ transform: [{ scale: size / ICON_SIZE }] }}>
                  <Icon fill={appColors.c000} />
                </View>
              )}
            </AppTouchable>
          );
        })}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 15 },
  title: { marginHorizontal: 20 },
  list: { gap: 16, paddingHorizontal: 15 },
  tile: {
    width: 95,
    height: 85,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
  },
});
