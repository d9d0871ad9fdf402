import type { ComponentProps, ReactNode } from 'react';
import { Pressable, type PressableStateCallbackType } from 'react-native';
import { withTouchArea } from './withTouchArea';

interface AppTouchableProps extends Omit<ComponentProps<typeof Pressable>, 'children'> {
  children?: ReactNode;
  /** What it started still runs: it takes no further press. */
  isBusy?: boolean;
  /** Fades while it is pressed. */
  isDimming?: boolean;
}

/**
 * Everything that can be pressed. Without words inside, it needs an `aria-label`. A row that opens something and holds
 * buttons of its own takes the role "link": in a "button" they would be out of reach for screen readers.
 */
export const AppTouchable = ({
  isBusy = false,
  isDimming = false,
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
      role="button"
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
