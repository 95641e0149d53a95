/** How long to wait for the page to regain its height, in ms. */
const patience = 3000;
const byTheUser = ["wheel", "touchstart", "pointerdown", "keydown"];

let following: AbortController | undefined;

/**
 * Runs `scroll` whenever the page's height changes, until it returns true. This ends if the user scrolls, presses a key or touches the
 * page.
 */
function follow(scroll: () => boolean): void {
  following?.abort();
  const control = new AbortController();
  following = control;
  const { signal } = control;
  const stop = () => control.abort();
  const grown = new ResizeObserver(() => {
    if (scroll()) stop();
  });
  signal.addEventListener("abort", () => grown.disconnect());
  for (const event of byTheUser) window.addEventListener(event, stop, { signal, passive: true });
  setTimeout(stop, patience);
  grown.observe(document.body);
}

/** Scrolls back to where the user was. */
export const scrollBackTo = (place: number): void =>
  follow(() => {
    window.scrollTo(0, place);
    return Math.abs(window.scrollY - place) < 1;
  });

/** Scrolls until an element is at the top of the page, below the header. */
export const startPageAt = (element: Element): void =>
  follow(() => {
    element.scrollIntoView({ block: "start" });
    return window.scrollY + window.innerHeight < document.documentElement.scrollHeight - 1;
  });
