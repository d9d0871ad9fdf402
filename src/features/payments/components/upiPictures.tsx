import { StyleSheet, View } from 'react-native';
import Svg, { Path, Text } from 'react-native-svg';

export const UPISvg = ({ width = 24 }: { width?: number }) => (
  <Svg width={width} height={width * 0.42} viewBox="0 0 48 20" aria-hidden>
    <Text x={0} y={16} fill="#5a6270" fontSize={17} fontFamily="sans-serif" fontWeight="800" fontStyle="italic">
      UPI
    </Text>
    <Path d="M35 2l5 8-8 8Z" fill="#0a8a48" />
    <Path d="M40 2l5 8-8 8Z" fill="#ec7a1c" />
  </Svg>
);

const apps: [ground: string, path: string][] = [
  ['#5f3dc4', 'M10 7h6a4 4 0 0 1 0 8h-3v4h-3Z'],
  ['#e8590c', 'M8 18l4.5-11h2L19 18h-3l-2.5-7-2.500 7Z'],
  ['#1971c2', 'M8 8h11v3h-4v8h-3v-8H8Z'],
  ['#2b8a3e', 'M8 13l3 0 2 3 4-8h3l-6 11h-2Z'],
];

/** Examples of apps that provide UPI ids. */
export const UPILogos = () => (
  <View style={styles.row}>
    {apps.map(([ground, path]) => (
      <Svg key={ground} width={22} height={22} viewBox="0 0 27 27" aria-hidden>
        <Path d="M0 13.500a13.500 13.500 0 1 1 27 0a13.500 13.500 0 1 1-27 0Z" fill={ground} />
        <Path d={path} fill="#fff" />
      </Svg>
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 } });
