import type { ComponentType } from 'react';

/** Blurs everything that comes before it in the same parent, such as the dishes of a closed outlet. */
export type ContentBlurComponent = ComponentType<object>;
