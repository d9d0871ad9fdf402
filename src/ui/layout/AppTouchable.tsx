import type { ComponentProps, ReactNode } from 'react';
import { Pressable, type PressableStateCallbackType } from 'react-native';
import { system } from '@/platform/system';
import { withTouchArea } from './withTouchArea';

interface AppTouchableProps extends Omit<ComponentProps<typeof Pressable>, 'children'> {
  children?: ReactNode;
  /** Set this while the action is running, so that further presses are ignored. */
  isBusy?: boolean;
  /** Makes the content fade while it is pressed. */
  isDimming?: boolean;
  /** Set this if there are other buttons inside. */
  holdsButtons?: boolean;
}

/** The base of every button. Needs an `aria-label` if it contains no text. */
export const AppTouchable = ({
  isBusy = false,
  isDimming = false,
  holdsButtons = false,
  disabled,
  hitSlop = 20,
  style,
  children,
  ...rest
}: AppTouchableProps) => {
  const styleOf = (state: PressableStateCallbackType) => [
    typeof style === 'function' ? style(state) : style,
    isDimming && state.pressed && { opacity: 0.5 },
  ];

  return (
    <Pressable
      // Screen readers can't reach buttons inside a "button", nor, on iPhones, inside anything that is `accessible`.
      role={holdsButtons ? 'link' : 'button'}
      accessible={!(holdsButtons && system === 'ios')}
      aria-busy={isBusy || undefined}
      {...rest}
      hitSlop={hitSlop}
      disabled={disabled || isBusy}
      style={isDimming ? styleOf : style}
    >
      {/* Browsers don't support `hitSlop`. */}
      {withTouchArea(children, hitSlop)}
    </Pressable>
  );
};
