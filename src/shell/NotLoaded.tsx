import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoConnection } from '@/ui/illustrations/illustrations';
import { AppButton } from '@/ui/shapes/AppButton';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { useLabel } from './label';

interface NotLoadedProps {
  onTryAgain: () => void;
  /** Replaces the default text. Use it where guests couldn't tell what is missing. */
  message?: string;
  /** True if there is nothing else on the page. Adds a picture and enlarges the text. */
  isPage?: boolean;
}

/** Shown in place of content that could not be loaded: a page, a list, or the rest of a list. */
export const NotLoaded = ({ onTryAgain, message, isPage = false }: NotLoadedProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const defaultMessage = isPage
    ? label('page_not_loaded', 'This page could not be loaded.')
    : label('part_not_loaded', 'Not everything could be loaded.');
  const text = message ?? defaultMessage;
  return (
    <View style={[styles.container, isPage && styles.page]}>
      {isPage && <NoConnection color={brandColor} width={150} />}
      <Announcement message={text}>
        <AppText size={isPage ? 16 : 14} lineHeight={22} color={appColors.crgba062} style={styles.message}>
          {text}
        </AppText>
      </Announcement>
      <AppButton title={label('try_again', 'Try again')} onPress={onTryAgain} style={styles.button} />
    </View>
  );
};

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: 12, padding: 16 },
  page: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 32 },
  message: { textAlign: 'center' },
  button: { minWidth: 160 },
});
