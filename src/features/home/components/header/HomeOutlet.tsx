import { type ComponentRef, useRef, useState } from 'react';
import type { View } from 'react-native';
import { HomeScreenOutletLocation } from './HomeScreenOutletLocation';
import { HomeScreenSelectOutletModal } from './HomeScreenSelectOutletModal';

/** The outlet's name in a pill. Pressing the pill opens a card with the outlet's details on top of it. */
export const HomeOutlet = () => {
  const pill = useRef<ComponentRef<typeof View>>(null);
  const [cardTop, setCardTop] = useState<number | null>(null);
  return (
    <>
      <HomeScreenOutletLocation
        ref={pill}
        handleSelectOutlet={() => pill.current?.measureInWindow((_, top) => setCardTop(top))}
      />
      <HomeScreenSelectOutletModal
        modalVisible={cardTop !== null}
        setModalVisible={(isVisible) => !isVisible && setCardTop(null)}
        modalTopOffset={cardTop ?? 0}
      />
    </>
  );
};
