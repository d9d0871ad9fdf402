import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Edge, useSafeAreaInsets } from 'react-native-safe-area-context';
import { statusBar } from '@/platform/statusBar';
import { appColors } from '@/ui/tokens/colors';
import { FrameBody, type FrameBodyProps } from './FrameBody';

interface ScreenFrameProps extends FrameBodyProps {
  /**
   * The sides that avoid the notch and the system bars. Defaults to the bottom and, without a header, the top. Screens
   * with a tab bar leave out the bottom.
   */
  edges?: Edge[];
  backgroundColor?: string;
  testID?: string;
}

/** The frame of every screen. Handles safe areas, the status bar, the keyboard and scrolling. */
export const ScreenFrame = ({ edges, backgroundColor = appColors.cfff, testID, ...body }: ScreenFrameProps) => {
  const insets = useSafeAreaInsets();
  const sides = edges ?? (body.header ? ['bottom'] : ['top', 'bottom']);
  const insetOf = (edge: Edge) => (sides.includes(edge) ? insets[edge] : 0);
  useEffect(() => statusBar.setDarkContent(), []);

  return (
    <View role="main" testID={testID} style={[styles.frame, { backgroundColor, paddingTop: insetOf('top') }]}>
      <FrameBody {...body} bottomInset={insetOf('bottom')} />
    </View>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
