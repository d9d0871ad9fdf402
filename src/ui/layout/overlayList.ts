import { sortBy } from 'es-toolkit/array/sortBy';
import type { ReactNode } from 'react';

export interface Overlay {
  id: string;
  /** Changes with each opening, so that the content is reset even if the overlay reopens while it is closing. */
  openingId: number;
  /** False during the closing animation. */
  isOpen: boolean;
  content: ReactNode;
  /** Asks the component that opened the overlay to close it. */
  close?: () => void;
  /** Keeps the overlay above those that are opened later. */
  isOnTop?: boolean;
}

let overlays: readonly Overlay[] = [];
let lastOpeningId = 0;
const listeners = new Set<() => void>();

const change = (next: readonly Overlay[]) => {
  overlays = next;
  for (const listener of listeners) listener();
};

/** The sheets and modals above the app, from bottom to top. */
export const overlayList = {
  read: () => overlays,

  listen(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /** Opens an overlay, or updates its content if it is already open. */
  show(id: string, content: ReactNode, { close, isOnTop }: Pick<Overlay, 'close' | 'isOnTop'> = {}) {
    const isOpen = overlays.some((overlay) => overlay.id === id && overlay.isOpen);
    change(
      isOpen
        ? overlays.map((overlay) => (overlay.id === id ? { ...overlay, content, close } : overlay))
        : sortBy(
            [
              ...overlays.filter((overlay) => overlay.id !== id),
              { id, openingId: ++lastOpeningId, isOpen: true, content, close, isOnTop },
            ],
            [(overlay) => Boolean(overlay.isOnTop)],
          ),
    );
  },

  /** Starts the closing animation. Keeps the last content, because the new one may already be empty. */
  hide(id: string) {
    if (overlays.some((overlay) => overlay.id === id && overlay.isOpen)) {
      change(overlays.map((overlay) => (overlay.id === id ? { ...overlay, isOpen: false } : overlay)));
    }
  },

  remove(id: string) {
    if (overlays.some((overlay) => overlay.id === id)) change(overlays.filter((overlay) => overlay.id !== id));
  },
};
