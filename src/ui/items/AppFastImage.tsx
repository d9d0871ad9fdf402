import { Image, type ImageProps } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { appColors } from '@/ui/tokens/colors';

interface AppFastImageProps extends Omit<ImageProps, 'source' | 'style'> {
  source: { uri?: string | null };
  style?: StyleProp<ViewStyle>;
  /**
   * Despite its name, makes the background transparent if there is no picture. Has no visible effect without a
   * `loader`, because the grey cover then hides the background.
   */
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
  const renderCover = () => {
    if (hideLoaderAndHideErrorView) return null;
    return loader ? loader() : <View style={[StyleSheet.absoluteFill, styles.grey]} />;
  };

  if (!uri) {
    const isTransparent = hideLoaderAndHideErrorView || showBackgroundColor;
    return (
      <View style={[styles.frame, style, isTransparent ? styles.transparent : styles.grey]}>
        {children}
        {renderCover()}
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
      {isLoadingImage && renderCover()}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  grey: { backgroundColor: appColors.cf8f8f8 },
  transparent: { backgroundColor: appColors.ctransparent },
});
