import type { PromptAnswer } from './browserPhone.web';
import { systemAlert } from './systemAlert';

/** The dialog with which a phone asks for a permission. */
export const askGuest = (answer: PromptAnswer, question: string) =>
  new Promise<boolean>((resolve) => {
    if (answer !== 'ask') return resolve(answer === 'allow');
    const buttons = [
      { text: "Don't allow", style: 'cancel' as const, onPress: () => resolve(false) },
      { text: 'Allow', onPress: () => resolve(true) },
    ];
    systemAlert.show({ title: question, buttons });
  });
