/** What lies over the page, such as a window or the menu, the front one last. Back closes that one and leaves the page as it is. */
const open: (() => void)[] = [];

/** The present entry of the browser's history is only there for Back to use up. */
let spare = false;
/** By this such an entry is known again: once Back has used it up, it stays there as the way forward. */
const mark = { spare: true };

function keepSpare(): void {
  if (spare || !open.length) return;
  history.pushState(mark, "", location.href);
  spare = true;
}

/** Says that something lies over the page, and how it is closed. Returns what says that it's gone. */
export function cover(close: () => void): () => void {
  open.push(close);
  keepSpare();
  return () => {
    const at = open.lastIndexOf(close);
    if (at >= 0) open.splice(at, 1);
  };
}

/** After a step back: whether it has only used up the spare entry. */
export function hasClosed(): boolean {
  if (!takeSpare()) return false;
  const close = open.at(-1);
  if (close) {
    close();
    setTimeout(keepSpare); // for what lies behind, or doesn't let itself be closed
  } else history.back();
  return true;
}

/** After a step forward: whether it has led to a spare entry, which the next step back uses up again. */
export function isSpare(): boolean {
  spare = !!history.state?.spare;
  return spare;
}

/** Whether there was a spare entry, which the next place of the page may take. */
export function takeSpare(): boolean {
  const taken = spare;
  spare = false;
  return taken;
}
