import { useEffect } from 'react';
import { AccessibilityInfo, View, type ViewProps } from 'react-native';
import { system } from '@/platform/system';

interface AnnouncementProps extends ViewProps {
  /** What is to be heard; nothing while it can't be seen either. */
  message?: string;
}

/** Tells guests who don't see the screen what has just appeared there. Android reads it by itself, iPhones have to be asked. */
export const Announcement = ({ message, ...rest }: AnnouncementProps) => {
  useEffect(() => {
    if (message && system === 'ios') AccessibilityInfo.announceForAccessibility(message);
  }, [message]);
  // Android leaves out views that draw nothing, and would not know of this one.
  return <View collapsable={false} role="alert" aria-live="assertive" {...rest} />;
};
