import { BlurView } from 'expo-blur';
import { StyleSheet, View } from 'react-native';
import { system } from '@/platform/system';
import type { ContentBlurComponent } from './ContentBlur.types';

/** On Android, views inside the app can't blur each other, so a white veil has to do. */
export const ContentBlur: ContentBlurComponent = () =>
  system === 'ios' ? (
    <BlurView tint="light" intensity={40} style={StyleSheet.absoluteFill} />
  ) : (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(255, 255, 255, 0.8)' }]} />
  );
