import type { FC } from 'react';
import { View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { appColors } from '@/ui/tokens/colors';
import { type Drawing, icon, type IconProps } from './icon';
import { ProfileSize16Svg } from './icons';

type Box = 'fill' | 'width' | 'height';

const proMark: Drawing = [
  'M0 13h34a26 26 0 0 1 0 52H20v30H0ZM20 31v16h13a8 8 0 0 0 0-16Z' +
    'M66 13h36a26 26 0 0 1 11 49.5l17 32.5h-22l-15-30h-7v30H66ZM86 31v16h15a8 8 0 0 0 0-16Z' +
    'M134 54a39 41 0 0 1 78 0a39 41 0 0 1-78 0ZM154 54a19 22 0 0 0 38 0a19 22 0 0 0-38 0Z' +
    'M222 54a54 54 0 0 1 108 0a54 54 0 0 1-108 0ZM246 38l7 38h46l7-38-16 14-14-22-14 22Z',
  0,
  0,
  330,
  108,
];

/** A person in a disc, with both arms raised like the "V" in the name. */
const velmoraMark =
  'M0 100a100 100 0 0 1 200 0a100 100 0 0 1-200 0ZM36 62l49 102h30l49-102h-32l-32 70-32-70ZM84 60a16 16 0 0 0 32 0a16 16 0 0 0-32 0Z';

const velmoraName = [
  'M250 25h34l46 108 46-108h34l-64 150h-32Z',
  'M521.8 133H446.3A27 27 0 0 0 490.1 141.1L508.5 159.5A53 53 0 1 1 522.8 133ZM495.7 111A27 27 0 0 0 446.3 111Z',
  'M549 20h28v155h-28Z',
  'M602 69h28v106h-28ZM602 175v-61a45 45 0 0 1 90 0v61h-28v-61a17 17 0 0 0-34 0v61ZM664 175v-61a45 45 0 0 1 90 0v61h-28v-61a17 17 0 0 0-34 0v61Z',
  'M779 122a53 53 0 0 1 106 0a53 53 0 0 1-106 0ZM805 122a27 27 0 0 0 54 0a27 27 0 0 0-54 0Z',
  'M911 69h28v106h-28ZM911 175v-54a52 52 0 0 1 52-52v28a24 24 0 0 0-24 24v54Z',
  'M980 122a53 53 0 0 1 106 0a53 53 0 0 1-106 0ZM1006 122a27 27 0 0 0 54 0a27 27 0 0 0-54 0ZM1058 69h28v106h-28Z',
].join('');

/** Makes screen readers say the word that a logo stands for. */
const withSpokenWord = <Props extends object>(word: string, Mark: FC<Props>): FC<Props> => {
  const LabelledMark = (props: Props) => (
    <View accessible role="img" aria-label={word}>
      <Mark {...props} />
    </View>
  );
  return LabelledMark;
};

export const VelmoraSvg = icon<'fill' | 'size'>([velmoraMark, 0, 0, 200, 200], '#6C5DD3', [28, 28]);

export const VelmoraBrandLogo = withSpokenWord(
  'Velmora',
  ({ fill = appColors.cA9ADB3, width = 160, height = 29.47 }: Pick<IconProps, Box>) => (
    <Svg width={width} height={height} viewBox="0 0 1086 200" aria-hidden>
      <G fill={fill}>
        <Path d={velmoraMark} fillRule="evenodd" />
        <Path d={velmoraName} />
      </G>
    </Svg>
  ),
);

export const ProSvg = withSpokenWord('Pro', icon<Box>(proMark, 'white', [33, 11], { drawnSize: [33, 10.8] }));
export const ProSvg2 = withSpokenWord('Pro', icon<Box>(proMark, 'white', [14, 5], { drawnSize: [14, 4.6] }));
export const ProSvg3 = withSpokenWord('Pro', icon<never>(proMark, 'white', [33, 11], { drawnSize: [33, 10.8] }));
export const Pro = withSpokenWord(
  'Pro',
  icon<'fill' | 'width' | 'heigh'>(proMark, appColors.cfff, [115, 38], { drawnSize: [115, 37.5] }),
);

/** A person above the "Pro" logo. */
export const ProProfileSvg = ({ fill = '#293142', width = 16, height = 23 }: Pick<IconProps, Box>) => (
  <View style={{ width, height, gap: 1.2 }}>
    <ProfileSize16Svg fill={fill} />
    <ProSvg fill={fill} width={16} height={5.2} />
  </View>
);
