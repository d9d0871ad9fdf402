import { StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';

/** A row of houses. Its left and right edges match, so that it can be repeated. */
const street =
  'M0 60V34h14V22h10v-6h8v6h10v38h6V30l16-12 16 12v30h6V40h26v20h6V14h22v46h6V36l13-10 13 10v24h6V28h30v32Z';

/** A drawing at the end of a list. If the list is short, it is at the bottom of the page. */
export const ListFooterArt = () => (
  <View style={styles.art}>
    <Svg width="100%" height={56} viewBox="0 0 416 60" preserveAspectRatio="xMidYMax slice" aria-hidden>
      <G fill="black" fillOpacity={0.2}>
        <Path d={street} />
        <Path d={street} transform="translate(208 0)" />
      </G>
    </Svg>
  </View>
);

const styles = StyleSheet.create({ art: { flexGrow: 1, justifyContent: 'flex-end', marginTop: 30 } });
