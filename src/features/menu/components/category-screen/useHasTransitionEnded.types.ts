/** True once the screen has finished sliding in, so that slow content can be rendered. */
export type UseHasTransitionEnded = () => boolean;
