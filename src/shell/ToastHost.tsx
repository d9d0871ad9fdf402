import { useEffect } from 'react';
import { Easing, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast, { type ToastConfig } from 'react-native-toast-message';
import { useAppSelector } from '@/store/hooks';
import { selectSecondaryColor } from '@/store/slices/applicationState';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { slideOutTime, toastEvents } from './toast';
import { useAppReturn } from './useAppReturn';

const slideInTime = 500;
const timeOnScreen = 7000;
const textMargin = 10;

const CustomComponent = ({ title, description }: { title?: string; description?: string }) => {
  const backgroundColor = useAppSelector(selectSecondaryColor);
  const { top } = useSafeAreaInsets();
  // Together with the text's own margin, this padding keeps the text below the status bar.
  const paddingTop = top > textMargin ? top - textMargin : top || textMargin;
  return (
    <View style={[styles.strip, { backgroundColor, paddingTop }]}>
      <View style={styles.texts}>
        <AppText type="bold" size={16} color={appColors.cfff} style={styles.line}>
          {title}
        </AppText>
        {description && (
          <AppText color={appColors.cfff} style={styles.description}>
            {description}
          </AppText>
        )}
      </View>
    </View>
  );
};

/** The toast stays mounted after it has slid out, so hide it from screen readers and touches. */
const config: ToastConfig = {
  banner: ({ isVisible, text1, text2 }) => (
    <Announcement
      message={isVisible ? [text1, text2].filter(Boolean).join('. ') : undefined}
      aria-hidden={!isVisible}
      style={{ width: '100%', pointerEvents: isVisible ? 'auto' : 'none' }}
    >
      <CustomComponent title={text1} description={text2} />
    </Announcement>
  ),
};

/** Shows the toasts. Mount it once, above everything else. */
export const ToastHost = () => {
  useEffect(() => {
    toastEvents.onMount();
    return toastEvents.onUnmount;
  }, []);
  useAppReturn(toastEvents.onAppReturn);
  return (
    <Toast
      type="banner"
      config={config}
      topOffset={0}
      visibilityTime={timeOnScreen}
      animationConfig={{
        enter: { type: 'timing', duration: slideInTime, easing: Easing.in(Easing.ease) },
        exit: { type: 'timing', duration: slideOutTime },
      }}
      onShow={toastEvents.onShow}
      onHide={toastEvents.onHide}
    />
  );
};

const styles = StyleSheet.create({
  strip: { width: '100%', alignItems: 'center' },
  texts: { margin: textMargin },
  line: { textAlign: 'center' },
  description: { textAlign: 'center', marginTop: 4 },
});
