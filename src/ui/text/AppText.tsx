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
import { isLateFace, LateText } from './LateText';
import { setFirstCharacterCapital } from './textCase';
import { withFallback } from './withFallback';

export interface AppTextProps extends TextProps, FontChoice {
  type?: WeightName;
  size?: number;
  color?: string;
  uppercase?: boolean;
  /** "HELLO there" is shown as "Hello there". */
  titleCase?: boolean;
  /** For Android, which ignores the one in `style`. */
  lineHeight?: number;
}

const styles = StyleSheet.create({ coin: { fontFamily: appFont.coinFont } });

/** Each "~" stands for the restaurant's coin, which only the coin font has. */
const withCoins = (text: string) =>
  text.split('~').flatMap((words, index) =>
    index === 0
      ? [words]
      : [
          <Text key={index} style={styles.coin}>
            ~
          </Text>,
          words,
        ],
  );

const drawWords = (piece: ReactNode, titleCase?: boolean) => {
  if (typeof piece !== 'string') return piece;
  if (piece.includes('~')) return withCoins(piece);
  return titleCase ? setFirstCharacterCapital(piece) : piece;
};

/**
 * Letters of other scripts are taller than the font's own, which Android would cut. There this height replaces
 * whatever `style` says.
 */
const androidLineHeight = (language: string, size: number) => (language === 'en' ? undefined : size + 7);

/** Every text of the app. */
export const AppText = ({
  children,
  size = 14,
  color = appColors.c000,
  type = 'medium',
  isNumericValue,
  language: _language,
  uppercase = false,
  titleCase,
  lineHeight,
  style,
  ...rest
}: AppTextProps) => {
  const language = useAppSelector(selectLanguage);
  const ownStyle = StyleSheet.flatten([
    {
      fontSize: size,
      color,
      textTransform: uppercase ? ('uppercase' as const) : ('none' as const),
      fontFamily: getFontFamily({ type, isNumericValue }),
    },
    style,
    { includeFontPadding: false },
    system === 'android' && { lineHeight: lineHeight || androidLineHeight(language, size) },
  ]) as TextStyle;
  const face = ownStyle.fontFamily;
  const text: TextProps = {
    allowFontScaling: isAllowfontScale,
    role: rest.onPress && 'link',
    ...rest,
    style: { ...ownStyle, ...withFallback(face) },
    children: Children.map(children, (piece) => drawWords(piece, titleCase)),
  };

  if (isLateFace(face)) return <LateText key={face} face={face} {...text} />;
  return rest.adjustsFontSizeToFit ? <FittingText {...text} /> : <Text {...text} />;
};
