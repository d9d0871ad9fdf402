import type { ComponentType } from 'react';

/** Blurs what was drawn before it in its parent: a closed menu, or letters that pass below a bar. */
export type ContentBlurComponent = ComponentType<object>;
