import { Image, type ImageProps } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { appColors } from '@/ui/tokens/colors';

interface AppFastImageProps extends Omit<ImageProps, 'source' | 'style'> {
  source: { uri?: string | null };
  style?: StyleProp<ViewStyle>;
  /** Leaves the box behind a missing picture transparent, instead of grey. */
  showBackgroundColor?: boolean;
  hideLoaderAndHideErrorView?: boolean;
  /** What to show while the picture loads, in place of the grey cover. */
  loader?: () => ReactNode;
  children?: ReactNode;
}

/**
 * A picture from the server, kept on the phone. The cover comes with the first progress report of a download: pictures
 * that are already here appear without a flicker. A list that reuses its rows never shows the row's last one. Without an
 * `accessibilityLabel` the picture is decoration.
 */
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
        onProgress={() => setIsLoadingImage(true)}
        onLoadEnd={() => setIsLoadingImage(false)}
        {...imageProps}
        source={{ uri }}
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
