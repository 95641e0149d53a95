let typed = "";
let listening: AbortController | undefined;

/** Keeps what is typed for a field that is on its way to the page, until that or another has the focus. */
export function typeAhead(): void {
  listening?.abort();
  typed = "";
  listening = new AbortController();
  const { signal } = listening;
  const stop = () => listening?.abort();
  window.addEventListener(
    "keydown",
    (event) => {
      if (event.key === "Escape") return stop();
      if (event.key.length > 1 || event.ctrlKey || event.metaKey || event.altKey) return;
      event.preventDefault();
      typed += event.key;
    },
    { capture: true, signal },
  );
  window.addEventListener("focusin", ({ target }) => (target as Element).matches("input, textarea") && stop(), { capture: true, signal });
  window.addEventListener("pointerdown", stop, { capture: true, signal });
}

/** Hands over what was kept, once. */
export function typedAhead(): string {
  const kept = typed;
  typed = "";
  return kept;
}
