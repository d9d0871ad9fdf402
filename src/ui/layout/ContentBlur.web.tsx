import { StyleSheet, View } from 'react-native';
import type { ContentBlurComponent } from './ContentBlur.types';

/** Doesn't use `expo-blur`, because that makes the colours too bright in browsers. */
const blur = { backdropFilter: 'blur(8px)', backgroundColor: 'rgba(255, 255, 255, 0.35)' } as object;

export const ContentBlur: ContentBlurComponent = () => <View style={[StyleSheet.absoluteFill, blur]} />;
