import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { AppText, type AppTextProps } from './AppText';
import { useTextFit } from './useTextFit';

interface FoldedTextProps extends AppTextProps {
  children: string;
  /** Stands over the end of the third line when there is more. */
  more: string;
}

/** Texts up to this length fit: they need not wait for their measure. */
const SURE_TO_FIT = 40;

/** Three lines of a text; a tap shows all of it, for good. In a list that reuses its rows it needs a key. */
export const FoldedText = ({ children, more, ...text }: FoldedTextProps) => {
  const [isUnfolded, setIsUnfolded] = useState(false);
  const [isCut, setIsCut] = useState(false);
  const [isWaiting, setIsWaiting] = useState(children.length > SURE_TO_FIT);
  const fit = useTextFit((isNowCut) => {
    setIsCut(isNowCut);
    setIsWaiting(false);
  });
  const hasMore = isCut && !isUnfolded;

  return (
    <AppTouchable
      role={hasMore ? 'button' : 'none'}
      disabled={!hasMore}
      hitSlop={0}
      onPress={() => setIsUnfolded(true)}
    >
      <AppText
        size={12}
        color={appColors.c7c7f8b}
        {...text}
        {...fit}
        numberOfLines={isUnfolded ? undefined : 3}
        style={[text.style, isWaiting && styles.hidden]}
      >
        {children}
      </AppText>
      {hasMore && (
        <AppText size={12} color={appColors.crgba087} style={styles.more}>
          {`... ${more} `}
        </AppText>
      )}
      {isWaiting && (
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
