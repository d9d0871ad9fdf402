import { Children, type ReactNode } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { system } from '@/platform/system';
import { useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';
import { isAllowfontScale } from '@/ui/tokens/dimensions';
import { appFont } from '@/ui/tokens/fonts';
import { FittingText } from './FittingText';
import { type FontChoice, getFontFamily, type WeightName } from './getFontFamily';
import { isOnDemandFont, OnDemandFontText } from './OnDemandFontText';
import { setFirstCharacterCapital } from './textCase';
import { withFallback } from './withFallback';

export interface AppTextProps extends TextProps, FontChoice {
  type?: WeightName;
  size?: number;
  color?: string;
  uppercase?: boolean;
  /** "HELLO there" is shown as "Hello there". */
  titleCase?: boolean;
  /** The line height on Android, where the one in `style` is ignored. Other systems only use the one in `style`. */
  lineHeight?: number;
}

const styles = StyleSheet.create({ coin: { fontFamily: appFont.coinFont } });

/** Draws each "~" in the coin font, where it looks like the restaurant's coin. */
const withCoins = (text: string) =>
  text.split(/(~)/).map((part, index) =>
    part === '~' ? (
      <Text key={index} style={styles.coin}>
        ~
      </Text>
    ) : (
      part
    ),
  );

const renderPiece = (piece: ReactNode, titleCase?: boolean) => {
  if (typeof piece !== 'string') return piece;
  if (piece.includes('~')) return withCoins(piece);
  return titleCase ? setFirstCharacterCapital(piece) : piece;
};

/** Matches Arabic and the scripts of India. Letter spacing would tear their joined letters apart. */
const joinedLetters = /[\u0600-\u0DFF]/;
const hasJoinedLetters = (children: ReactNode) =>
  Children.toArray(children).some((piece) => typeof piece === 'string' && joinedLetters.test(piece));

/** Languages other than English may have taller letters, which Android would cut off. */
const androidLineHeight = (language: string, size: number) => (language === 'en' ? undefined : size + 7);

/** Use this instead of React Native's `Text`. */
export const AppText = ({
  children,
  size = 14,
  color = appColors.c000,
  type = 'medium',
  isNumericValue,
  uppercase = false,
  titleCase,
  lineHeight,
  style,
  ...rest
}: AppTextProps) => {
  const language = useAppSelector(selectLanguage);
  const textStyle = StyleSheet.flatten([
    {
      fontSize: size,
      color,
      textTransform: uppercase ? ('uppercase' as const) : ('none' as const),
      fontFamily: getFontFamily({ type, isNumericValue }),
    },
    style,
    hasJoinedLetters(children) && { letterSpacing: 0 },
    { includeFontPadding: false },
    system === 'android' && { lineHeight: lineHeight || androidLineHeight(language, size) },
  ]) as TextStyle;
  const font = textStyle.fontFamily;
  const textProps: TextProps = {
    allowFontScaling: isAllowfontScale,
    role: rest.onPress && 'link',
    ...rest,
    style: { ...textStyle, ...withFallback(font) },
    children: Children.map(children, (piece) => renderPiece(piece, titleCase)),
  };

  if (isOnDemandFont(font)) return <OnDemandFontText key={font} font={font} {...textProps} />;
  return rest.adjustsFontSizeToFit ? <FittingText {...textProps} /> : <Text {...textProps} />;
};
