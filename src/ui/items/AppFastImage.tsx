import { Image, type ImageProps } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { appColors } from '@/ui/tokens/colors';

interface AppFastImageProps extends Omit<ImageProps, 'source' | 'style'> {
  source: { uri?: string | null };
  style?: StyleProp<ViewStyle>;
  /** Despite its name, makes the box of a missing picture transparent instead of grey. */
  showBackgroundColor?: boolean;
  hideLoaderAndHideErrorView?: boolean;
  /** Shown instead of the grey cover while the picture loads, and if it has no URL. */
  loader?: () => ReactNode;
  children?: ReactNode;
}

/** A picture from the server, cached on the phone. Screen readers skip it unless it has an `accessibilityLabel`. */
export const AppFastImage = ({
  source: { uri },
  style,
  showBackgroundColor,
  hideLoaderAndHideErrorView,
  loader,
  children,
  ...imageProps
}: AppFastImageProps) => {
  const [isLoadingImage, setIsLoadingImage] = useState(false);
  const cover = hideLoaderAndHideErrorView ? null : loader ? loader() : <View style={styles.cover} />;
  if (!uri) {
    const isClear = hideLoaderAndHideErrorView || showBackgroundColor;
    return (
      <View style={[styles.frame, style, { backgroundColor: isClear ? appColors.ctransparent : appColors.cf8f8f8 }]}>
        {children}
        {cover}
      </View>
    );
  }
  return (
    <View style={[styles.frame, style]}>
      <Image
        accessibilityLabel=""
        // Not `onLoadStart`, because the cover would flicker over cached pictures.
        onProgress={() => setIsLoadingImage(true)}
        onLoadEnd={() => setIsLoadingImage(false)}
        {...imageProps}
        source={{ uri }}
        // Without this, lists that reuse their rows would briefly show the previous picture.
        recyclingKey={uri}
        style={StyleSheet.absoluteFill}
      />
      {children}
      {isLoadingImage && cover}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: appColors.cf8f8f8 },
});
