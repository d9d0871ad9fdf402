import type { FC } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import * as brandIcons from '@/ui/icons/brandIcons';
import * as icons from '@/ui/icons/icons';
import { Sample, SampleRow } from './Sample';

const { RightArrow, ...others } = { ...icons, ...brandIcons };
const named = Object.entries<FC>(others);
const whiteIcons = ['CirclesSvg', 'CirclesSize18Svg', 'Circles2Svg', 'Pro', 'ProSvg', 'ProSvg2', 'ProSvg3'];

export const IconSamples = () => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <SampleRow>
      {named.map(([name, Icon]) => (
        <Sample key={name} name={name}>
          <View style={[styles.background, whiteIcons.includes(name) && { backgroundColor: brandColor }]}>
            <Icon />
          </View>
        </Sample>
      ))}
      <Sample name="RightArrow">
        <RightArrow width={5} height={10} fill={brandColor} />
      </Sample>
    </SampleRow>
  );
};

const styles = StyleSheet.create({ background: { alignSelf: 'flex-start', padding: 4, borderRadius: 6 } });
