import { useEffect } from 'react';
import { AccessibilityInfo, View, type ViewProps } from 'react-native';
import { system } from '@/platform/system';

interface AnnouncementProps extends ViewProps {
  /** What iPhones read out. Only set this while the text is visible. */
  message?: string;
}

/** Makes screen readers read out its children when they appear. Only iPhones need the `message` for that. */
export const Announcement = ({ message, ...rest }: AnnouncementProps) => {
  useEffect(() => {
    if (message && system === 'ios') AccessibilityInfo.announceForAccessibility(message);
  }, [message]);
  // Android would otherwise remove this view, because it draws nothing itself.
  return <View collapsable={false} role="alert" aria-live="assertive" {...rest} />;
};
