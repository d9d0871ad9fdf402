import { phone } from './browserPhone.web';

export const reloadApp = async (): Promise<void> => phone.restart();
