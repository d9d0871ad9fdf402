import { sortBy } from 'es-toolkit/array/sortBy';
import type { ReactNode } from 'react';

export interface Overlay {
  id: string;
  /** Changes when it is opened again, so that its content starts afresh, also while the last one still moves out. */
  opening: number;
  /** False while it moves out. */
  isOpen: boolean;
  content: ReactNode;
  /** Asks its owner to close it. */
  close?: () => void;
  /** Nothing that is opened after it lies above it. */
  isOnTop?: boolean;
}

let overlays: readonly Overlay[] = [];
let openings = 0;
const listeners = new Set<() => void>();

const change = (next: readonly Overlay[]) => {
  overlays = next;
  for (const listener of listeners) listener();
};

/** What lies over the app, the newest last but for those that stay on top. */
export const overlayList = {
  read: () => overlays,

  listen(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /** Draws it anew where it is already open. */
  show(id: string, content: ReactNode, { close, isOnTop }: Pick<Overlay, 'close' | 'isOnTop'> = {}) {
    const isOpen = overlays.some((overlay) => overlay.id === id && overlay.isOpen);
    change(
      isOpen
        ? overlays.map((overlay) => (overlay.id === id ? { ...overlay, content, close } : overlay))
        : sortBy(
            [
              ...overlays.filter((overlay) => overlay.id !== id),
              { id, opening: ++openings, isOpen: true, content, close, isOnTop },
            ],
            [(overlay) => Boolean(overlay.isOnTop)],
          ),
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
