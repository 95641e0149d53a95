/** How long a page may take to be as long as it was. */
const patience = 3000;
const byTheUser = ["wheel", "touchstart", "pointerdown", "keydown"];

let following: AbortController | undefined;

/** Scrolls as soon as the page is long enough, as `scroll` says by its answer. Whoever scrolls meanwhile is left alone. */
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

/** Leads back to where the user was. */
export const scrollBackTo = (place: number): void =>
  follow(() => {
    window.scrollTo(0, place);
    return Math.abs(window.scrollY - place) < 1;
  });

/** Has the page begin with an element, below the header. */
export const startPageAt = (element: Element): void =>
  follow(() => {
    element.scrollIntoView({ block: "start" });
    return window.scrollY + window.innerHeight < document.documentElement.scrollHeight - 1;
  });
