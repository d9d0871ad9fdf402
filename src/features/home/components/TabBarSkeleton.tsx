import { useEffect, useState } from 'react';
import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth - 40;

/** The tabs are usually ready before this delay is over. */
const DELAY_MS = 200;

/** Shown until it is known which tabs there are. */
export const TabBarSkeleton = () => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!isLate) return null;
  return (
    <ContentLoader
      width={width}
      height={33}
      viewBox={`0 0 ${width} 33`}
      speed={0.5}
      backgroundColor="#ececec"
      foregroundColor="#c9c9c9"
      aria-hidden
    >
      {[10, width * 0.3, width * 0.6, width * 0.9].map((x) => (
        <Rect key={x} x={x} y={8} width={24} height={24} rx={4} ry={4} />
      ))}
    </ContentLoader>
  );
};
