import type { ReactNode } from 'react';

export interface Overlay {
  id: string;
  /** False while it moves out. */
  isOpen: boolean;
  content: ReactNode;
}

let overlays: readonly Overlay[] = [];
const listeners = new Set<() => void>();

const change = (next: readonly Overlay[]) => {
  overlays = next;
  for (const listener of listeners) listener();
};

/** What lies over the app, the newest last. */
export const overlayList = {
  read: () => overlays,

  listen(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /** Draws it anew where it is already open. */
  show(id: string, content: ReactNode) {
    const shown = { id, isOpen: true, content };
    const isOpen = overlays.some((overlay) => overlay.id === id && overlay.isOpen);
    change(
      isOpen
        ? overlays.map((overlay) => (overlay.id === id ? shown : overlay))
        : [...overlays.filter((overlay) => overlay.id !== id), shown],
    );
  },

  /** It moves out with the content it had: what its owner draws from here on may already be empty. */
  hide(id: string) {
    if (overlays.some((overlay) => overlay.id === id && overlay.isOpen)) {
      change(overlays.map((overlay) => (overlay.id === id ? { ...overlay, isOpen: false } : overlay)));
    }
  },

  remove(id: string) {
    if (overlays.some((overlay) => overlay.id === id)) change(overlays.filter((overlay) => overlay.id !== id));
  },
};
