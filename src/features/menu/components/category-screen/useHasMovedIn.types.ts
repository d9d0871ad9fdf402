/** Whether the screen stands still, so that it may draw what takes long. */
export type UseHasMovedIn = () => boolean;
