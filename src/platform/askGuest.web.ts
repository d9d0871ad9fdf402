import type { PromptAnswer } from './browserPhone.web';
import { systemAlert } from './systemAlert';

/** Shows a permission dialog like a phone's, unless `answer` says what the guest would choose. */
export const askGuest = (answer: PromptAnswer, question: string) =>
  new Promise<boolean>((resolve) => {
    if (answer !== 'ask') return resolve(answer === 'allow');
    const buttons = [
      { text: "Don't allow", style: 'cancel' as const, onPress: () => resolve(false) },
      { text: 'Allow', onPress: () => resolve(true) },
    ];
    systemAlert.show({ title: question, buttons });
  });
