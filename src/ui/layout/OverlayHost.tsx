import { NavigationContext } from '@react-navigation/native';
import { BlurTargetView } from 'expo-blur';
import {
  type ComponentRef,
  createContext,
  createRef,
  Fragment,
  type ReactNode,
  use,
  useId,
  useLayoutEffect,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from './ErrorBoundary';
import { hideKeyboard } from './keyboard';
import { type Overlay, overlayList } from './overlayList';

/** The overlay around a component. Its `id` is empty outside of overlays. */
export const OverlayContext = createContext<Pick<Overlay, 'id' | 'isOpen'>>({ id: '', isOpen: true });

/** On Android, `BackdropBlur` needs a reference to the view that it blurs. */
export const appContentRef = createRef<ComponentRef<typeof View>>();

/** Keeps screen readers and the Tab key out of a covered view. On Android, this only works on a plain `View`. */
const unreachableIf = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered });

const closeBroken = (id: string, close?: () => void) => {
  overlayList.remove(id);
  close?.();
};

/**
 * Renders all sheets and modals above the app. They get their contexts from here, not from the screen that opens them,
 * so they can use the store, but not `useNavigation`.
 */
export const OverlayHost = ({ children }: { children: ReactNode }) => {
  const overlays = useSyncExternalStore(overlayList.listen, overlayList.read, overlayList.read);
  const top = overlays.findLast((overlay) => overlay.isOpen)?.id;

  return (
    <View style={styles.app}>
      <View collapsable={false} style={styles.app} {...unreachableIf(top !== undefined)}>
        <BlurTargetView ref={appContentRef} style={styles.app}>
          {children}
        </BlurTargetView>
      </View>
      {overlays.map(({ id, openingId, isOpen, content, close }) => (
        <Fragment key={openingId}>
          <View style={StyleSheet.absoluteFill} {...unreachableIf(id !== top)}>
            <OverlayContext value={{ id, isOpen }}>
              <ErrorBoundary tag="overlay" onError={() => closeBroken(id, close)}>
                {content}
              </ErrorBoundary>
            </OverlayContext>
          </View>
          {/* Blocks touches during the closing animation, because a second tap was meant for the overlay. */}
          {!isOpen && <View style={StyleSheet.absoluteFill} />}
        </Fragment>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ app: { flex: 1 } });

/** Whether the screen around this component is in front. Always true outside of screens. */
export const useIsScreenFocused = () => {
  const screen = use(NavigationContext);
  const listen = (listener: () => void) => {
    const unsubscribes = [screen?.addListener('focus', listener), screen?.addListener('blur', listener)];
    return () => unsubscribes.forEach((unsubscribe) => unsubscribe?.());
  };
  return useSyncExternalStore(listen, () => screen?.isFocused() ?? true);
};

/** Shows `content` above the app while `isOpen` is true and the guest is still on the same screen. */
export const useOverlay = (
  isOpen: boolean,
  content: ReactNode,
  { onClose, isOnTop }: { onClose?: () => void; isOnTop?: boolean } = {},
) => {
  const id = useId();
  const isInFront = useIsScreenFocused();
  const isVisible = isOpen && isInFront;
  useLayoutEffect(() => {
    if (isVisible) hideKeyboard();
  }, [isVisible]);
  useLayoutEffect(() => {
    if (isVisible) overlayList.show(id, content, { close: onClose, isOnTop });
    else overlayList.hide(id);
  }, [id, isVisible, content, onClose, isOnTop]);
  useLayoutEffect(() => () => overlayList.remove(id), [id]);
};
