import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { BagSvg, BedSvg, Home2Svg, LocationMarkUnderlineSvg } from '@/ui/icons/icons';

const icons = { home: Home2Svg, work: BagSvg, hotel: BedSvg };
const isKnown = (tag: string): tag is keyof typeof icons => Object.hasOwn(icons, tag);

/** Ignores case, because guests may type a tag like "Home" themselves. */
export const AddressTagIcon = ({ tag }: { tag: string }) => {
  const brandColor = useAppSelector(selectBrandColor);
  const name = tag.toLowerCase();
  const Icon = isKnown(name) ? icons[name] : LocationMarkUnderlineSvg;
  return <Icon fill={brandColor} />;
};
