import type { ComponentProps, ReactNode } from 'react';
import { Pressable, type PressableStateCallbackType } from 'react-native';
import { system } from '@/platform/system';
import { withTouchArea } from './withTouchArea';

interface AppTouchableProps extends Omit<ComponentProps<typeof Pressable>, 'children'> {
  children?: ReactNode;
  /** What it started still runs: it takes no further press. */
  isBusy?: boolean;
  /** Fades while it is pressed. */
  isDimming?: boolean;
  /** A row that opens something has buttons of its own inside. */
  holdsButtons?: boolean;
}

/** Everything that can be pressed. Without words inside, it needs an `aria-label`. */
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
      // In a "button", and on iPhones in anything that is read out as one, those inside are out of a screen reader's reach.
      role={holdsButtons ? 'link' : 'button'}
      accessible={!(holdsButtons && system === 'ios')}
      aria-busy={isBusy || undefined}
      {...rest}
      hitSlop={hitSlop}
      disabled={disabled || isBusy}
      style={isDimming ? styleOf : style}
    >
      {withTouchArea(children, hitSlop)}
    </Pressable>
  );
};
