import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppButton } from '@/ui/shapes/AppButton';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { Sample } from './Sample';

export const ButtonSamples = () => {
  const brandColor = useAppSelector(selectBrandColor);
  const [presses, setPresses] = useState(0);
  const press = () => setPresses((count) => count + 1);
  const outline = { backgroundColor: appColors.cfff, borderColor: brandColor, borderWidth: 1 };
  return (
    <>
      <AppButton title={`Pressed ${presses} times`} onPress={press} />
      <AppButton title="Busy: ignores taps" isBusy onPress={press} />
      <AppButton title="Only shows a spinner" showLoader onPress={press} />
      <AppButton title="Disabled" disabled onPress={press} />
      <AppButton title="Outline" style={outline} titleStyle={{ color: brandColor }} onPress={press} />
      <AppButton title="A title that is far too long for its button and shrinks to fit into one line" onPress={press} />
      <AppTouchable isDimming onPress={press} style={{ alignSelf: 'flex-start' }}>
        <AppText color={brandColor} type="bold">
          A touchable with a margin
        </AppText>
      </AppTouchable>
      <Sample name="Smooth corners: all, top only, with an outline">
        {[
          { cornerRadius: 20, fillColor: brandColor },
          { cornerRadius: 0, topLeftCornerRadius: 20, topRightCornerRadius: 20, fillColor: brandColor },
          { cornerRadius: 20, fillColor: appColors.cfff, strokeColor: brandColor, strokeWidth: 1 },
        ].map((shape, index) => (
          <SmoothView key={index} style={{ height: 56 }} squircleParams={{ cornerSmoothing: 1, ...shape }} />
        ))}
      </Sample>
    </>
  );
};
