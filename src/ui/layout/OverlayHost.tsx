import { BlurTargetView } from 'expo-blur';
import {
  type ComponentRef,
  createContext,
  createRef,
  Fragment,
  type ReactNode,
  useId,
  useLayoutEffect,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from './ErrorBoundary';
import { type Overlay, overlayList } from './overlays';

/** For what is drawn inside an overlay: which one it is, and whether it is on its way out. */
export const OverlayContext = createContext<Pick<Overlay, 'id' | 'isOpen'>>({ id: '', isOpen: true });

/** What Android has to be shown in order to blur it. */
export const appBehind = createRef<ComponentRef<typeof View>>();

/** Neither screen readers nor, in the browser, the Tab key get there. */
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
      <BlurTargetView ref={appBehind} style={styles.app} {...outOfReach(top !== undefined)}>
        {children}
      </BlurTargetView>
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

/** Lays `content` over the app while `isVisible`, and until it has moved out. */
export const useOverlay = (
  isVisible: boolean,
  content: ReactNode,
  { onClose, isOnTop }: { onClose?: () => void; isOnTop?: boolean } = {},
) => {
  const id = useId();
  useLayoutEffect(() => {
    if (isVisible) overlayList.show(id, content, { close: onClose, isOnTop });
    else overlayList.hide(id);
  }, [id, isVisible, content, onClose, isOnTop]);
  useLayoutEffect(() => () => overlayList.remove(id), [id]);
};
