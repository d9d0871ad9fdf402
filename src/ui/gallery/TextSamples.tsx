import { AppText } from '@/ui/text/AppText';
import type { WeightName } from '@/ui/text/getFontFamily';
import { Sample } from './Sample';

const weights: WeightName[] = [
  'light',
  'regular',
  'medium',
  'engsemibold',
  'bold',
  'black',
  'regularitalic',
  'bolditalic',
  'shrikhandregular',
  'baloobhairegular',
];
const sizes = [10, 12, 14, 16, 20, 26];
const languages = {
  Hindi: 'पनीर टिक्का, गरमागरम रोटी के साथ',
  Gujarati: 'ગરમાગરમ ખમણ ઢોકળાં',
  Arabic: 'شاورما دجاج مع صلصة الثوم',
  Greek: 'Σουβλάκι με πίτα',
};

export const TextSamples = () => (
  <>
    {weights.map((type) => (
      <Sample key={type} name={type}>
        <AppText type={type} size={18}>
          Two masala dosas, 1234.50
        </AppText>
      </Sample>
    ))}
    {sizes.map((size) => (
      <AppText key={size} size={size}>
        Size {size}
      </AppText>
    ))}
    {Object.entries(languages).map(([name, words]) => (
      <Sample key={name} name={name}>
        <AppText size={18} type="bold">
          {words}
        </AppText>
        <AppText>{words}</AppText>
      </Sample>
    ))}
    <Sample name="Coins, upper case, title case, numbers">
      <AppText size={18}>Pay ~120 or earn ~15</AppText>
      <AppText uppercase>upper case</AppText>
      <AppText titleCase>tITLE cASE</AppText>
      <AppText isNumericValue type="shrikhandregular">
        1234567890
      </AppText>
    </Sample>
  </>
);
