import { useState } from 'react';

/**
 * Calls `onChange` when `value` changes, to reset other state of the same component. This happens during rendering, and
 * React renders again before it updates the screen, so the guest never sees the old state.
 */
export const useOnChange = (value: unknown, onChange: () => void) => {
  const [lastValue, setLastValue] = useState(value);
  if (Object.is(value, lastValue)) return;
  setLastValue(value);
  onChange();
};
