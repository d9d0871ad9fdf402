import { sortBy } from 'es-toolkit/array/sortBy';
import { type ReactNode, useSyncExternalStore } from 'react';

export interface Overlay {
  id: string;
  /** Changes with each opening, so that the content is reset even if the overlay reopens while it is closing. */
  openingId: number;
  /** False during the closing animation. */
  isOpen: boolean;
  content: ReactNode;
  /** Called if the content fails to render, so that the component that opened the overlay knows that it is closed. */
  onClose?: () => void;
  /** Keeps the overlay above those that are opened later. */
  staysOnTop?: boolean;
}

export type OverlayOptions = Pick<Overlay, 'onClose' | 'staysOnTop'>;

let overlays: readonly Overlay[] = [];
let lastOpeningId = 0;
const listeners = new Set<() => void>();

const setOverlays = (next: readonly Overlay[]) => {
  overlays = next;
  for (const listener of listeners) listener();
};

const isOpen = (id: string) => overlays.some((overlay) => overlay.id === id && overlay.isOpen);

const update = (id: string, changes: Partial<Overlay>) =>
  setOverlays(overlays.map((overlay) => (overlay.id === id ? { ...overlay, ...changes } : overlay)));

/** The sheets and modals above the app, from bottom to top. */
export const overlayList = {
  read: () => overlays,

  listen(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /** Opens an overlay, or updates its content if it is already open. */
  show(id: string, content: ReactNode, { onClose, staysOnTop }: OverlayOptions = {}) {
    if (isOpen(id)) return update(id, { content, onClose });
    const others = overlays.filter((overlay) => overlay.id !== id);
    const opened: Overlay = { id, openingId: ++lastOpeningId, isOpen: true, content, onClose, staysOnTop };
    setOverlays(sortBy([...others, opened], [(overlay) => Boolean(overlay.staysOnTop)]));
  },

  /** Starts the closing animation. Keeps showing the old content, because the new content may already be empty. */
  hide(id: string) {
    if (isOpen(id)) update(id, { isOpen: false });
  },

  remove(id: string) {
    if (overlays.some((overlay) => overlay.id === id)) setOverlays(overlays.filter((overlay) => overlay.id !== id));
  },
};

const readTopId = () => overlays.findLast((overlay) => overlay.isOpen)?.id ?? '';

/** The id of the uppermost open overlay. Empty if none is open. */
export const useTopOverlayId = () => useSyncExternalStore(overlayList.listen, readTopId, readTopId);
