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
import { type Overlay, overlayList } from './overlays';

/** For what is drawn inside an overlay: which one it is, and whether it is on its way out. */
export const OverlayContext = createContext<Pick<Overlay, 'id' | 'isOpen'>>({ id: '', isOpen: true });

/** What Android has to be shown in order to blur it. */
export const appBehind = createRef<ComponentRef<typeof View>>();

/** Neither screen readers nor, in the browser, the Tab key get there. Only a plain view knows how to say so on Android. */
const outOfReach = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered });

const leaveBroken = (id: string, close?: () => void) => {
  overlayList.remove(id);
  close?.();
};

/**
 * Draws sheets and modals over the whole app, wherever they are opened. They see the contexts above this host, not those
 * of the screen that opens them, so it stands inside store and navigation.
 */
export const OverlayHost = ({ children }: { children: ReactNode }) => {
  const overlays = useSyncExternalStore(overlayList.listen, overlayList.read, overlayList.read);
  const top = overlays.findLast((overlay) => overlay.isOpen)?.id;

  return (
    <View style={styles.app}>
      <View collapsable={false} style={styles.app} {...outOfReach(top !== undefined)}>
        <BlurTargetView ref={appBehind} style={styles.app}>
          {children}
        </BlurTargetView>
      </View>
      {overlays.map(({ id, opening, isOpen, content, close }) => (
        <Fragment key={opening}>
          <View style={StyleSheet.absoluteFill} {...outOfReach(id !== top)}>
            <OverlayContext value={{ id, isOpen }}>
              <ErrorBoundary place="overlay" onError={() => leaveBroken(id, close)}>
                {content}
              </ErrorBoundary>
            </OverlayContext>
          </View>
          {/* A second tap is meant for what moves out, not for what it uncovers. */}
          {!isOpen && <View style={StyleSheet.absoluteFill} />}
        </Fragment>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ app: { flex: 1 } });

/** Whether the screen that opens something is the one in front. What belongs to no screen is always. */
export const useIsInFront = () => {
  const screen = use(NavigationContext);
  const listen = (listener: () => void) => {
    const ends = [screen?.addListener('focus', listener), screen?.addListener('blur', listener)];
    return () => ends.forEach((end) => end?.());
  };
  return useSyncExternalStore(listen, () => screen?.isFocused() ?? true);
};

/** Lays `content` over the app while `isOpen`, and until it has moved out. A link may lead away from its screen. */
export const useOverlay = (
  isOpen: boolean,
  content: ReactNode,
  { onClose, isOnTop }: { onClose?: () => void; isOnTop?: boolean } = {},
) => {
  const id = useId();
  const isInFront = useIsInFront();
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
