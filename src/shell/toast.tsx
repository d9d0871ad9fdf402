import { useEffect } from 'react';
import { Easing, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast, { type ToastConfig } from 'react-native-toast-message';
import { useAppSelector } from '@/store/hooks';
import { selectSecondaryColor } from '@/store/slices/applicationState';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface Message {
  title: string;
  description?: string;
}

const slideInTime = 500;
const slideOutTime = 300;
const timeOnScreen = 7000;

const styles = StyleSheet.create({
  strip: { width: '100%', alignItems: 'center' },
  texts: { margin: 10 },
  line: { textAlign: 'center' },
  description: { textAlign: 'center', marginTop: 4 },
});

const CustomComponent = ({ title, description }: Partial<Message>) => {
  const backgroundColor = useAppSelector(selectSecondaryColor);
  const { top } = useSafeAreaInsets();
  const paddingTop = top > 10 ? top - 10 : top || 10;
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

/** The toast to show next. Only one can wait, so a newer one replaces it. */
let waiting: Message | undefined;
let current: Message | undefined;
let phase: 'free' | 'shown' | 'leaving' = 'free';

const showNext = () => {
  phase = 'free';
  const next = waiting;
  current = next;
  waiting = undefined;
  if (next) Toast.show({ text1: next.title, text2: next.description });
};

const leave = () => {
  if (phase !== 'shown') return;
  phase = 'leaving';
  setTimeout(showNext, slideOutTime);
};

/** Shows a message at the top of the screen for a few seconds. Returns a function that removes it early. */
export const showToast = (message: Message) => {
  waiting = message;
  if (phase === 'free') showNext();
  else if (phase === 'shown') Toast.hide();
  return () => {
    if (waiting === message) waiting = undefined;
    else if (current === message && phase === 'shown') Toast.hide();
  };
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
  useEffect(() => () => void (phase = 'free'), []);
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
      onShow={() => void (phase = 'shown')}
      onHide={leave}
    />
  );
};
