import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextField } from '@/ui/forms/TextField';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import { CentredModal } from '@/ui/layout/CentredModal';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';

type Name = 'sheet' | 'form' | 'modal' | 'question';

export const WindowSamples = () => {
  const [opened, setOpened] = useState<Name[]>([]);
  const open = (name: Name) => setOpened((names) => [...names, name]);
  const windowOf = (name: Name) => ({
    isVisible: opened.includes(name),
    onClose: () => setOpened((names) => names.filter((other) => other !== name)),
  });
  const title = (words: string) => (
    <AppText role="heading" aria-level={2} size={18} type="bold">
      {words}
    </AppText>
  );
  return (
    <>
      <AppButton title="Open a sheet" onPress={() => open('sheet')} />
      <BottomSheet
        {...windowOf('sheet')}
        label="Sheet"
        isSwipeable
        header={<View style={styles.header}>{title('Close it with the backdrop, the back button or a swipe')}</View>}
        contentStyle={styles.content}
      >
        <AppButton title="Open a modal over it" onPress={() => open('modal')} />
      </BottomSheet>

      <AppButton title="Open a form" onPress={() => open('form')} />
      <BottomSheet
        {...windowOf('form')}
        label="Form"
        contentStyle={styles.content}
        footer={<AppButton title="Save" style={styles.footer} onPress={windowOf('form').onClose} />}
      >
        {title('The button stays above the keyboard')}
        {['Street', 'House', 'City', 'Landmark', 'State', 'Code', 'Phone', 'Note'].map((name) => (
          <TextField key={name} label={name} />
        ))}
      </BottomSheet>

      <AppButton title="Open a modal" onPress={() => open('modal')} />
      <CentredModal {...windowOf('modal')} label="Modal" contentStyle={styles.content}>
        {title('Close it with the backdrop or the back button')}
      </CentredModal>

      <AppButton title="Open a question" onPress={() => open('question')} />
      <CentredModal {...windowOf('question')} label="Question" isDismissable={false} contentStyle={styles.content}>
        {title('Only an answer closes it')}
        <AppButton title="Yes" onPress={windowOf('question').onClose} />
      </CentredModal>
    </>
  );
};

const styles = StyleSheet.create({
  content: { padding: 20, gap: 16 },
  header: { paddingHorizontal: 20, paddingTop: 4 },
  footer: { marginHorizontal: 20, marginVertical: 12 },
});
