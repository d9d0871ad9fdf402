import { View, type ViewProps } from 'react-native';
import { type Edge, SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { system } from '@/platform/system';

interface HeaderFooterSafeAreaViewProps extends ViewProps {
  /** The sides that avoid the notch, the home indicator and the system bars. */
  edges?: Edge[];
}

const allEdges: Edge[] = ['bottom', 'top', 'right', 'left'];

/** On iOS, the insets replace any padding in `style`. */
const IosSafeAreaView = ({ edges = allEdges, style, ...rest }: HeaderFooterSafeAreaViewProps) => {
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
  edges = allEdges,
  style = { backgroundColor: '#fff' },
  ...rest
}: HeaderFooterSafeAreaViewProps) => <SystemSafeAreaView {...rest} edges={edges} style={style} />;
