import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { AppText, type AppTextProps } from './AppText';
import { useTextFit } from './useTextFit';

interface ExpandableTextProps extends AppTextProps {
  children: string;
  /** Shown at the end of the third line if the text is longer. */
  more: string;
}

/** Text up to this length always fits, so it is shown before it is measured. */
const SURE_TO_FIT = 40;

/** Shows three lines of text, and the rest after a tap. Needs a `key` in lists that reuse their rows. */
export const ExpandableText = ({ children, more, ...text }: ExpandableTextProps) => {
  const [isExpanded, setIsExpanded] = useState(false);
  const [fit, setFit] = useState<'unknown' | 'complete' | 'cut'>(
    children.length > SURE_TO_FIT ? 'unknown' : 'complete',
  );
  const measuringProps = useTextFit((isCut) => setFit(isCut ? 'cut' : 'complete'));
  const hasMore = fit === 'cut' && !isExpanded;

  return (
    <AppTouchable
      role={hasMore ? 'button' : 'none'}
      disabled={!hasMore}
      hitSlop={0}
      onPress={() => setIsExpanded(true)}
    >
      <AppText
        size={12}
        color={appColors.c7c7f8b}
        {...text}
        {...measuringProps}
        numberOfLines={isExpanded ? undefined : 3}
        style={[text.style, fit === 'unknown' && styles.hidden]}
      >
        {children}
      </AppText>
      {hasMore && (
        <AppText size={12} color={appColors.crgba087} style={styles.more}>
          {`... ${more} `}
        </AppText>
      )}
      {fit === 'unknown' && (
        <View style={styles.bars}>
          <View style={styles.bar} />
          <View style={[styles.bar, styles.shortBar]} />
        </View>
      )}
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  more: { position: 'absolute', right: 0, bottom: 0, backgroundColor: appColors.cfff },
  bars: { ...StyleSheet.absoluteFill, gap: 5 },
  bar: { width: dimensions.fullWidth / 2, height: 10, borderRadius: 5, backgroundColor: appColors.cededed },
  shortBar: { width: dimensions.fullWidth / 2 - 40 },
});
