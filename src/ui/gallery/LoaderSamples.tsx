import type { FC } from 'react';
import { StyleSheet, View } from 'react-native';
import * as loaders from '@/ui/loaders/loaders';
import { Sample } from './Sample';

const named = Object.entries<FC>(loaders);

export const LoaderSamples = () =>
  named.map(([name, Loader]) => (
    <Sample key={name} name={name}>
      <View style={styles.fullWidth}>
        <Loader />
      </View>
    </Sample>
  ));

const styles = StyleSheet.create({ fullWidth: { marginHorizontal: -16, overflow: 'hidden' } });
