import type { FC } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { TextField } from '@/ui/forms/TextField';
import type { IconProps } from '@/ui/icons/icon';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { FilledStarIcon, StarIcon } from '../orderIcons';

interface Rating {
  /** 0 if the guest hasn't chosen any yet. */
  stars: number;
  comment: string;
}
export const notRated: Rating = { stars: 0, comment: '' };

interface RatingGroupProps {
  Icon: FC<Pick<IconProps, 'fill' | 'size'>>;
  rateName: string;
  rating: Rating;
  onChange: (rating: Rating) => void;
}

const RatingStarsRow = ({ rateName, rating, onChange }: Omit<RatingGroupProps, 'Icon'>) => {
  const brandColor = useAppSelector(selectBrandColor);
  // Pressing a filled star clears it, along with the stars after it.
  const onPressStar = (star: number) => onChange({ ...rating, stars: star <= rating.stars ? star - 1 : star });
  return (
    <View role="radiogroup" aria-label={rateName} style={styles.stars}>
      {[1, 2, 3, 4, 5].map((star) => {
        const Star = star <= rating.stars ? FilledStarIcon : StarIcon;
        return (
          <AppTouchable
            key={star}
            role="radio"
            aria-checked={star === rating.stars}
            aria-label={`${star} / 5`}
            onPress={() => onPressStar(star)}
          >
            <Star fill={brandColor} />
          </AppTouchable>
        );
      })}
    </View>
  );
};

/** Stars and a comment for either the food or the delivery. */
export const RatingGroupView = ({ Icon, ...group }: RatingGroupProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const { rateName, rating, onChange } = group;
  return (
    <View style={styles.group}>
      <View style={styles.header}>
        <Icon size={24} fill={appColors.c333333} />
        <AppText uppercase size={16} color={appColors.c333333} style={styles.title}>
          {rateName}
        </AppText>
      </View>
      <RatingStarsRow {...group} />
      <TextField
        multiline
        placeholder={label('comments')}
        aria-label={`${label('comments')}: ${rateName}`}
        value={rating.comment}
        onChangeText={(comment) => onChange({ ...rating, comment })}
        backgroundColor={getBrandColorWithOpacity(0.18, brandColor)}
        inputStyle={styles.comment}
      />
    </View>
  );
};

const { fullHeight, fullWidth } = dimensions;
const groupGap = fullHeight * 0.042;
const styles = StyleSheet.create({
  group: { marginTop: groupGap, paddingHorizontal: 15 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  stars: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: fullWidth * 0.658,
    marginTop: groupGap,
    marginBottom: fullHeight * 0.039,
  },
  comment: { height: fullHeight * 0.128 },
});
