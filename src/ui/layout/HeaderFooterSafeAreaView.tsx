import { View, type ViewProps } from 'react-native';
import { type Edge, SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { system } from '@/platform/system';

interface SafeAreaProps extends ViewProps {
  /** The sides that avoid the notch, the home indicator and the system bars. */
  edges: Edge[];
}

/** On iOS, the insets replace any padding in `style`, even on the sides that aren't in `edges`. */
const IosSafeAreaView = ({ edges, style, ...rest }: SafeAreaProps) => {
  const insets = useSafeAreaInsets();
  const paddingOf = (edge: Edge) => (edges.includes(edge) ? insets[edge] : 0);
  const padding = {
    paddingTop: paddingOf('top'),
    paddingRight: paddingOf('right'),
    paddingBottom: paddingOf('bottom'),
    paddingLeft: paddingOf('left'),
  };
  return <View {...rest} style={[style, padding]} />;
};

const SystemSafeAreaView = system === 'ios' ? IosSafeAreaView : SafeAreaView;

/** Keeps headers and footers clear of the notch, the home indicator and the system bars. */
export const HeaderFooterSafeAreaView = ({
  edges = ['bottom', 'top', 'right', 'left'],
  style = { backgroundColor: '#fff' },
  ...rest
}: Partial<SafeAreaProps>) => <SystemSafeAreaView {...rest} edges={edges} style={style} />;
