import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { appColors } from '@/ui/tokens/colors';

export const controlSize = { width: 90, height: 32 };

interface ControlFrameProps {
  size?: { width: number; height: number };
  isGrey?: boolean;
  children: ReactNode;
}

/** The frame of "Add", "Added" and the availability. All have the same size, so that nothing moves when they change. */
export const ControlFrame = ({ size = controlSize, isGrey, children }: ControlFrameProps) => (
  <SmoothView
    squircleParams={{
      cornerRadius: 8,
      cornerSmoothing: 1,
      fillColor: isGrey ? appColors.cededed : appColors.cfff,
      strokeColor: appColors.crgba038,
      strokeWidth: StyleSheet.hairlineWidth,
    }}
    style={[styles.frame, size]}
  >
    {children}
  </SmoothView>
);

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    boxShadow: '0 1px 5px rgba(0, 0, 0, 0.15)',
  },
});
