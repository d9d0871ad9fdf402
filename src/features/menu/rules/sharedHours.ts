import type { OrderingModeData } from '@/constants/records/menu';
import type { OutletTimeSlot, ServiceTiming, TimingAvailability } from '@/constants/records/outlet';
import { formatTimingAvailability } from '@/features/outlets/rules/formatTimingAvailability';
import { servingTime } from '@/features/outlets/rules/timeSlots';

type Question = Pick<OrderingModeData, 'timeslots' | 'next_available_time' | 'time_slot_setting'>;

const textOfSlots = (slots: OutletTimeSlot[] | null | undefined) => {
  let text = '';
  for (const { day_of_week, start_time, end_time } of slots ?? []) text += `${day_of_week}${start_time}${end_time} `;
  return text;
};

/** Equal hours come in new records with every answer of the server. */
export const hoursKeyOf = ({ timeslots, next_opening_time, time_slot_setting }: ServiceTiming) =>
  `${next_opening_time} ${time_slot_setting} ${textOfSlots(timeslots)}`;

const ask = ({ timeslots, next_available_time, time_slot_setting }: Question, now: Date) =>
  formatTimingAvailability(
    { timeslots, nextOpeningTime: next_available_time, timeSlotSettings: time_slot_setting },
    now,
  );

/** The time of an answer changes with every minute: only whether there is one matters. */
const isSameAnswer = (one: TimingAvailability, other: TimingAvailability) =>
  Boolean(one.current_availability) === Boolean(other.current_availability) &&
  one.next_available_time === other.next_available_time &&
  one.next_available_time_slot_today_time === other.next_available_time_slot_today_time &&
  one.next_available_time_slot_tomorrow_time === other.next_available_time_slot_tomorrow_time &&
  one.next_available_day_time_slot_time === other.next_available_day_time_slot_time;

/**
 * Says when dishes are served, to guests who order now in a mode with these hours. Dishes with equal hours share one
 * answer: a menu has thousands of them, each with a list of its own, but few kinds of hours.
 */
export const shareHours = (mode: ServiceTiming, now: Date) => {
  const served = servingTime(mode, now);
  const answers = new Map<string, { question: Question; answer: TimingAvailability }>();
  let latestSlots: OutletTimeSlot[] | null | undefined;
  let latestText = '';

  return {
    hoursOf(question: Question): TimingAvailability {
      if (question.timeslots !== latestSlots) {
        latestSlots = question.timeslots;
        latestText = textOfSlots(latestSlots);
      }
      const key = question.next_available_time || `${question.time_slot_setting} ${latestText}`;
      const known = answers.get(key);
      if (known) return known.answer;
      const answer = ask(question, served);
      answers.set(key, { question, answer });
      return answer;
    },

    /** Whether all that was said still holds. */
    isSameAt(later: Date) {
      const servedThen = servingTime(mode, later);
      return [...answers.values()].every(({ question, answer }) => isSameAnswer(ask(question, servedThen), answer));
    },
  };
};
