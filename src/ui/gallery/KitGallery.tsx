import type { FC } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { ButtonSamples } from './ButtonSamples';
import { ColourSamples } from './ColourSamples';
import { EmptyStateSamples } from './EmptyStateSamples';
import { FieldSamples } from './FieldSamples';
import { HeaderSamples } from './HeaderSamples';
import { IconSamples } from './IconSamples';
import { ItemSamples } from './ItemSamples';
import { LoaderSamples } from './LoaderSamples';
import { TextSamples } from './TextSamples';
import { WindowSamples } from './WindowSamples';

const sections: { title: string; Samples: FC }[] = [
  { title: 'Texts', Samples: TextSamples },
  { title: 'Buttons and shapes', Samples: ButtonSamples },
  { title: 'Fields', Samples: FieldSamples },
  { title: 'Sheets and modals', Samples: WindowSamples },
  { title: 'Headers', Samples: HeaderSamples },
  { title: 'Items', Samples: ItemSamples },
  { title: 'Icons', Samples: IconSamples },
  { title: 'Empty states', Samples: EmptyStateSamples },
  { title: 'Loaders', Samples: LoaderSamples },
  { title: 'Colours', Samples: ColourSamples },
];

/** Shows the components of the UI kit in their different states, so that developers can see what a change does. */
export const KitGallery = ({ onBack }: { onBack?: () => void }) => (
  <ScreenFrame header={<DrawerScreensHeader title="Kit" onBack={onBack} />} isScrolling={false}>
    <FlatList
      data={sections}
      initialNumToRender={2}
      keyExtractor={({ title }) => title}
      renderItem={({ item: { title, Samples } }) => (
        <View style={styles.section}>
          <AppText role="heading" aria-level={2} size={20} type="bold">
            {title}
          </AppText>
          <Samples />
        </View>
      )}
    />
  </ScreenFrame>
);

const styles = StyleSheet.create({ section: { padding: 16, gap: 16 } });
