/**
 * The functions that close what covers the page, such as windows or the menu, the front one last. Back closes that one, and the page stays
 * as it is.
 */
const open: (() => void)[] = [];

/**
 * True if the present entry of the browser's history is a spare one: Back only uses it up, and the page stays. It may date from before a
 * reload.
 */
let spare = !!history.state?.spare;
/** The state by which spare entries are recognised. After Back has used one up, Forward still leads there. */
const mark = { spare: true };
/** The state of an entry that only exists so that the user can press Forward. From there, the app goes back at once. */
const ahead = { ahead: true };
/** True if the next step in the history is the app's own way back from such an entry. */
let turning = false;
/** True while the page is going back. What covers it then closes, too. */
let leaving = false;
/** Opens the page's next step when the user presses Forward. Undefined if the page has no steps. */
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

/** Registers something that covers the page, and how to close it. Back then closes it. Returns a function to call once it's gone. */
export function cover(close: () => void): () => void {
  open.push(close);
  keepSpare();
  return () => {
    const at = open.lastIndexOf(close);
    if (at >= 0) open.splice(at, 1);
  };
}

/** Lets Forward open the page's next step after Back has left it. Returns a function that ends this. */
export function leadForward(open: () => void): () => void {
  next = open;
  return () => {
    if (next === open) next = undefined;
  };
}

/** Handles a step in the history that has only used up a spare entry, or that has led to one ahead. Returns false for any other step. */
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
    setTimeout(keepSpare, 0, true); // for what is behind it, or if it stays open
  } else history.back();
  return true;
}

/** Handles a step forward to a spare entry of the present page. The next step back uses it up again. Returns false for any other step. */
export function hasGoneForward(isHere: boolean): boolean {
  spare = !!history.state?.spare;
  if (!spare || !isHere) return false;
  next?.();
  return true;
}

/**
 * Marks the spare entry of the browser's history as used up. Returns true if there was one, so that the caller can replace it or go back
 * past it.
 */
export function takeSpare(): boolean {
  const taken = spare;
  spare = false;
  leaving = false;
  return taken;
}

/**
 * Goes back by this number of screens. The browser does so with a delay. Until then no spare entry is added, as it would stay in the
 * history.
 */
export function goBack(screens: number): void {
  const steps = screens + (takeSpare() ? 1 : 0);
  leaving = true;
  history.go(-steps);
}
