import { useState } from 'react';

/** Returns true once `isTrue` has been true, even if it no longer is. */
export const useHasBeen = (isTrue: boolean) => {
  const [hasBeen, setHasBeen] = useState(isTrue);
  if (isTrue && !hasBeen) setHasBeen(true);
  return hasBeen;
};
