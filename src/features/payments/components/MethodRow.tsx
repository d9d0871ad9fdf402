import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PaymentOptionEntry } from '@/constants/records/payment';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { ChevronEnd } from './ChevronEnd';
import { SelectedOptionMark } from './SelectedOptionMark';
import { SelectedButtonContext } from './useScrollToSelectedButton';

/** The props that the payment options pass to each row. */
export interface OptionRowProps {
  optionItem: PaymentOptionEntry;
  /** False if the method can't be used now. */
  isActive: boolean;
  /** Why the method can't be used. Always set, but only shown if `isActive` is false. */
  disableMessage: string;
}

interface HeadingProps extends Partial<Pick<OptionRowProps, 'isActive' | 'disableMessage'>> {
  picture: ReactNode;
  title: string;
  /** The title is a card number, which has to fit on one line. */
  isNumber?: boolean;
  /** Shows each word of the title with a capital letter. */
  isCapitalised?: boolean;
  description?: string;
  /** Shown on the right. Defaults to a selection mark, or to an arrow if the row opens another screen. */
  end?: ReactNode;
}

interface MethodRowProps extends HeadingProps {
  /** `undefined` if the row can't be selected, for example because it opens another screen. */
  isSelected?: boolean;
  /** If missing, only the children can be pressed. */
  onPress?: () => void;
  /** Logos below the title. Pressing them also calls `onPress`. */
  marks?: ReactNode;
  /** Shown below the title and aligned with it. */
  children?: ReactNode;
  /** False if the children protect their own buttons from accidental taps. Their text fields then react immediately. */
  isGuarded?: boolean;
  /** Shows a separator below the row. Saved UPI ids only have one after the last id. */
  hasSeparator?: boolean;
}

const Heading = ({
  picture,
  title,
  isNumber,
  isCapitalised,
  description,
  isActive,
  disableMessage,
  end,
}: HeadingProps) => (
  <>
    <View style={[styles.picture, !isActive && styles.faded]}>{picture}</View>
    <View style={styles.words}>
      <AppText
        size={isNumber ? 14 : 16}
        isNumericValue={isNumber}
        numberOfLines={isNumber ? 1 : undefined}
        adjustsFontSizeToFit={isNumber}
        color={isActive ? appColors.crgba087 : appColors.crgba062}
        style={isCapitalised && styles.capitalised}
      >
        {title}
      </AppText>
      {isActive && !!description && <AppText color={appColors.crgba062}>{description}</AppText>}
      {!isActive && !!disableMessage && <AppText color={appColors.cdb2323}>{disableMessage}</AppText>}
    </View>
    {isActive && end}
  </>
);

/** A payment method, or a link to the form for a new one. */
export const MethodRow = ({
  isSelected,
  onPress,
  end,
  marks,
  children,
  isGuarded = true,
  hasSeparator = true,
  isActive = true,
  ...heading
}: MethodRowProps) => {
  const onSelectedButtonLayout = use(SelectedButtonContext);
  const isSelectable = isSelected !== undefined;
  const defaultEnd = isSelectable ? <SelectedOptionMark isVisible={isSelected} /> : onPress && <ChevronEnd />;
  const header = (
    <>
      <View style={styles.row}>
        <Heading {...heading} isActive={isActive} end={end ?? defaultEnd} />
      </View>
      {marks && <View style={styles.below}>{marks}</View>}
    </>
  );
  return (
    <>
      {onPress ? (
        <AppTouchable
          role={isSelectable ? 'radio' : 'button'}
          aria-checked={isSelected}
          isDimming
          hitSlop={0}
          disabled={!isActive}
          onPress={onPress}
        >
          {header}
        </AppTouchable>
      ) : (
        header
      )}
      {!!children && (
        // Selecting a method may close the one above it, which moves this method's button under the finger.
        <PressGuard isOn={isGuarded} style={styles.below} onLayout={isSelected ? onSelectedButtonLayout : undefined}>
          {!onPress && <View style={styles.rule} />}
          {children}
        </PressGuard>
      )}
      {hasSeparator && <SectionSeparator />}
    </>
  );
};

const PICTURE = 40;
const GAP = 14;
const EDGE = 20;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    minHeight: 68,
    paddingVertical: 14,
    paddingHorizontal: EDGE,
    backgroundColor: appColors.cfff,
  },
  picture: {
    width: PICTURE,
    height: PICTURE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: appColors.cf3f3f3,
  },
  faded: { opacity: 0.5 },
  words: { flex: 1, gap: 4 },
  capitalised: { textTransform: 'capitalize' },
  below: {
    marginTop: -2,
    paddingBottom: 16,
    paddingLeft: EDGE + PICTURE + GAP,
    paddingRight: EDGE,
    backgroundColor: appColors.cfff,
  },
  rule: { height: StyleSheet.hairlineWidth, marginBottom: 14, backgroundColor: appColors.cc9c9c9 },
});
