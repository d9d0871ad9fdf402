import { BlurTargetView } from 'expo-blur';
import { type ComponentRef, createContext, createRef, Fragment, type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from './ErrorBoundary';
import { type Overlay, overlayList, useTopOverlayId } from './overlayList';

/** The overlay around a component. Its `id` is empty outside of overlays. */
export const OverlayContext = createContext<Pick<Overlay, 'id' | 'isOpen'>>({ id: '', isOpen: true });

/** On Android, `BackdropBlur` needs a reference to the view that it blurs. */
export const appContentRef = createRef<ComponentRef<typeof View>>();

/** Keeps screen readers and the Tab key out of a covered view. On Android, this only works on a plain `View`. */
const unreachableIf = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered });

/** Removes an overlay whose content has failed, so that it doesn't block the app. */
const removeFailed = ({ id, onClose }: Overlay) => {
  overlayList.remove(id);
  onClose?.();
};

/**
 * Renders all sheets and modals above the app. They get their contexts from here, not from the screen that opens them,
 * so they can use the store, but not `useNavigation`.
 */
export const OverlayHost = ({ children }: { children: ReactNode }) => {
  const overlays = useSyncExternalStore(overlayList.listen, overlayList.read, overlayList.read);
  const topId = useTopOverlayId();

  return (
    <View style={styles.app}>
      <View collapsable={false} style={styles.app} {...unreachableIf(topId !== '')}>
        <BlurTargetView ref={appContentRef} style={styles.app}>
          {children}
        </BlurTargetView>
      </View>
      {overlays.map((overlay) => (
        <Fragment key={overlay.openingId}>
          <View style={StyleSheet.absoluteFill} {...unreachableIf(overlay.id !== topId)}>
            <OverlayContext value={{ id: overlay.id, isOpen: overlay.isOpen }}>
              <ErrorBoundary tag="overlay" onError={() => removeFailed(overlay)}>
                {overlay.content}
              </ErrorBoundary>
            </OverlayContext>
          </View>
          {/* Blocks touches while closing, because the second tap of a double tap is meant for the overlay. */}
          {!overlay.isOpen && <View style={StyleSheet.absoluteFill} />}
        </Fragment>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ app: { flex: 1 } });
