export interface Share {
  /** Opens the phone's own sheet. Ends the same whether the guest shares, thinks better of it or can't. */
  open(text: { message: string; title: string }): Promise<void>;
}
