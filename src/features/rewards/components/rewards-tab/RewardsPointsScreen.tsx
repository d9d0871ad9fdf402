import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { loader } from '@/ui/loaders/loader';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { FaqRows } from '../faq/FaqRows';

const inner = dimensions.fullWidth - 30;
const bar = dimensions.fullHeight * 0.02;

const RewardsFaqSkeleton = loader(inner, 25 + 4 * bar + 30, [
  { x: 0, y: 25, width: inner / 1.3, height: 2 * bar },
  { x: 0, y: 40 + 2 * bar, width: inner / 2, height: bar },
  { x: 0, y: 55 + 3 * bar, width: inner / 2, height: bar },
]);

const FAQS_SHOWN = 3;

/** Shows the first questions about cashback, with a link to all of them. */
export const RewardsPointsScreen = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const faqs = useAppSelector((state) => state.userState.rewardsPointFaqs);
  const isFetching = useAppSelector((state) => state.userState.isFetchingRewardsPointFaqs);
  return (
    <View style={styles.section}>
      <SectionSeparator separatorHeight={10} />
      <View style={styles.list}>
        <AppText role="heading" aria-level={2} type="engsemibold" size={16} style={styles.title}>
          {label('frequently_asked_questions', 'Frequently Asked Questions')}
        </AppText>
        {isFetching ? (
          <RewardsFaqSkeleton />
        ) : (
          <>
            <FaqRows hasBottomLine data={faqs.slice(0, FAQS_SHOWN)} arrow="chevron" />
            {/* The link appears with the questions, which would otherwise push it away just as the guest taps it. */}
            <AppTouchable
              isDimming
              role="link"
              hitSlop={15}
              onPress={() => navigation.navigate('rewards-FAQ-list', { data: faqs })}
              style={styles.more}
            >
              <AppText type="engsemibold" style={styles.link}>
                {label('see_more', 'SEE MORE')}
              </AppText>
            </AppTouchable>
          </>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { marginHorizontal: -15 },
  list: { paddingHorizontal: 15 },
  title: { paddingVertical: 14, borderBottomWidth: 1, borderBottomColor: appColors.ce7e7e7 },
  more: { alignSelf: 'flex-start', marginVertical: 16 },
  link: { textDecorationLine: 'underline' },
});
