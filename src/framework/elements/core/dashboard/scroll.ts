/** How long a page may take to be as long as it was. */
const patience = 3000;
const byTheUser = ["wheel", "touchstart", "pointerdown", "keydown"];

let following: AbortController | undefined;

/** Scrolls to where the user was, as soon as the page is long enough again. Whoever scrolls meanwhile is left alone. */
export function scrollBackTo(place: number): void {
  following?.abort();
  const control = new AbortController();
  following = control;
  const { signal } = control;
  const stop = () => control.abort();
  const grown = new ResizeObserver(() => {
    window.scrollTo(0, place);
    if (Math.abs(window.scrollY - place) < 1) stop();
  });
  signal.addEventListener("abort", () => grown.disconnect());
  for (const event of byTheUser) window.addEventListener(event, stop, { signal, passive: true });
  setTimeout(stop, patience);
  grown.observe(document.body);
}
