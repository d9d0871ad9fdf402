import { CODEPUSH_APP_VERSION } from '@/constants/buildSettings';
import { appRestart } from './appRestart';
import { phone } from './browserPhone.web';
import { queryStandIn } from './standInServer.web';
import type { UpdatePackage, UpdateProgress, Updates } from './updates.types';

interface UpdateOffer extends UpdatePackage {
  label: string;
  /** Hexadecimal SHA-256 of the file. Browsers check it instead of a signature. */
  hash: string;
}

/** The channel of the last `check`, which `download` uses as well. */
let channelInUse = '';

const queryNewestUpdate = async (channel: string) => {
  const running = phone.updateLabel ?? CODEPUSH_APP_VERSION;
  const query = new URLSearchParams({ key: channel, label: running });
  const { update } = await queryStandIn<{ update: UpdateOffer | null }>(`updates?${query}`);
  return update;
};

const downloadBytes = async ({ label, packageSize }: UpdateOffer, onProgress?: (progress: UpdateProgress) => void) => {
  const { body, ok } = await fetch(`/phone/updates/${label}`);
  if (!ok || !body) throw new Error('The update could not be downloaded');
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  let receivedBytes = 0;
  const reader = body.getReader();
  for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
    pieces.push(piece.value);
    receivedBytes += piece.value.length;
    onProgress?.({ receivedBytes, totalBytes: packageSize });
  }
  return new Blob(pieces).arrayBuffer();
};

const hashOf = async (bytes: ArrayBuffer) => {
  const hash = new Uint8Array(await crypto.subtle.digest('SHA-256', bytes));
  return [...hash].map((byte) => byte.toString(16).padStart(2, '0')).join('');
};

/** Downloads updates from the stand-in server, but never runs their code. The phone only stores their label. */
export const updates: Updates = {
  async check(channel) {
    channelInUse = channel;
    return queryNewestUpdate(channel);
  },
  async download(onProgress) {
    const update = await queryNewestUpdate(channelInUse);
    if (!update) return 'upToDate';
    if (phone.failedUpdates.includes(update.label)) return 'ignored';
    const bytes = await downloadBytes(update, onProgress);
    if ((await hashOf(bytes)) !== update.hash) throw new Error('The update has an invalid signature');
    phone.set({ updateLabel: update.label });
    return 'downloaded';
  },
  install: () => appRestart.restart(),
  markReady() {
    // `phone.set` would keep this for the next launch, but each launch has to confirm its code again.
    phone.isUpdateConfirmed = true;
  },
};
