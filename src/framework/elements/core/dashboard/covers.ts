/** What lies over the page, such as a window or the menu, the front one last. Back closes that one and leaves the page as it is. */
const open: (() => void)[] = [];

/** The present entry of the browser's history is only there for Back to use up, maybe since before the page was loaded anew. */
let spare = !!history.state?.spare;
/** By this such an entry is known again: once Back has used it up, it stays there as the way forward. */
const mark = { spare: true };
/** An entry that is only there for Forward to lead to: whoever gets there is led back at once. */
const ahead = { ahead: true };
/** The next step in the history is the one back from there. */
let turning = false;
/** The page is on its way back, by which what lies over it goes, too. */
let leaving = false;
/** Opens the next step of the page, where that has steps. */
let next: (() => void) | undefined;

function keepSpare(isBack = false): void {
  if (spare || leaving || !open.length) return;
  history.pushState(mark, "", location.href);
  spare = true;
  if (!isBack || !next) return;
  history.pushState(ahead, "", location.href);
  turnBack();
}

function turnBack(): void {
  turning = true;
  history.back();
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

/** Says how the next step of the page is opened by Forward, once Back has left it. Returns what says that there are no steps any more. */
export function leadForward(open: () => void): () => void {
  next = open;
  return () => {
    if (next === open) next = undefined;
  };
}

/** After a step in the history: whether it has only used up the spare entry, or the one ahead. */
export function hasClosed(): boolean {
  if (turning) {
    turning = false;
    return true;
  }
  if (history.state?.ahead) {
    turnBack();
    next?.();
    return true;
  }
  if (!takeSpare()) return false;
  const close = open.at(-1);
  if (close) {
    close();
    setTimeout(keepSpare, 0, true); // for what lies behind, or doesn't let itself be closed
  } else history.back();
  return true;
}

/** After a step forward: whether it has led to a spare entry of the present page, which the next step back uses up again. */
export function hasGoneForward(isHere: boolean): boolean {
  spare = !!history.state?.spare;
  if (!spare || !isHere) return false;
  next?.();
  return true;
}

/** Whether there was a spare entry, which the next place of the page may take. */
export function takeSpare(): boolean {
  const taken = spare;
  spare = false;
  leaving = false;
  return taken;
}

/** Goes back as many screens. The browser takes its time: an entry that is added meanwhile would be left in their place. */
export function goBack(screens: number): void {
  const steps = screens + (takeSpare() ? 1 : 0);
  leaving = true;
  history.go(-steps);
}
