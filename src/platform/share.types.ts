export interface Share {
  /** Opens the phone's share sheet. Never rejects, even if the guest cancels or sharing fails. */
  open(text: { message: string; title: string }): Promise<void>;
}
