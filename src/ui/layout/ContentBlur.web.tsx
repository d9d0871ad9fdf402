import { StyleSheet, View } from 'react-native';
import type { ContentBlurComponent } from './ContentBlur.types';

/** The library's own makes all colours glaring here. */
const blur = { backdropFilter: 'blur(8px)', backgroundColor: 'rgba(255, 255, 255, 0.35)' } as object;

export const ContentBlur: ContentBlurComponent = () => <View style={[StyleSheet.absoluteFill, blur]} />;
