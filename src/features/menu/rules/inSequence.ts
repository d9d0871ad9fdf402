type Sequenced = { display_sequence?: number | null };

const positionOf = ({ display_sequence }: Sequenced) => display_sequence ?? Number.MAX_SAFE_INTEGER;

/** Sorts by `display_sequence`. Entries without one come last, and equal ones keep their order. */
export const inSequence = <Entry extends Sequenced>(entries: Entry[]) =>
  entries.length < 2 ? entries : [...entries].sort((one, other) => positionOf(one) - positionOf(other));
