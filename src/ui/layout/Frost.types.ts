import type { ComponentType } from 'react';

/** Lies first in a bar that lets a little through: letters that pass below it don't disturb its own. */
export type FrostComponent = ComponentType<object>;
