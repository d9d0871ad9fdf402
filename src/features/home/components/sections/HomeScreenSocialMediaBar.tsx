import { StyleSheet, View } from 'react-native';
import { openExternalLink } from '@/features/outlets/actions/contactLinks';
import { useAppSelector } from '@/store/hooks';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { socialIcons } from './socialIcons';

export const HomeScreenSocialMediaBar = () => {
  const isShown = useAppSelector((state) => state.applicationState.isSocialLinkEnabled);
  const socialLinks = useAppSelector((state) => state.applicationState.socialLinks);
  const links = (socialLinks ?? []).filter(({ link }) => link);
  if (!isShown || links.length === 0) return null;
  return (
    <View style={styles.row}>
      {links.map(({ media_name, link }, index) => {
        const Icon = socialIcons[media_name ?? ''];
        return (
          <AppTouchable
            key={index}
            role="link"
            aria-label={media_name?.replace('link_for_', '')}
            isDimming
            hitSlop={0}
            onPress={() => link && openExternalLink(link)}
            style={styles.link}
          >
            {Icon && <Icon />}
          </AppTouchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginTop: 34, marginBottom: 12 },
  link: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
