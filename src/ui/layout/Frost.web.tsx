import { StyleSheet, View } from 'react-native';
import type { FrostComponent } from './Frost.types';

const blur = { backdropFilter: 'blur(12px)' } as object;

export const Frost: FrostComponent = () => <View style={[StyleSheet.absoluteFill, blur]} />;
