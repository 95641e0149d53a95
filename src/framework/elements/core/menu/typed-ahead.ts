let typed = "";
let listening: AbortController | undefined;

/**
 * Keeps what the user types while a field is still loading. Ends when this or another field has the focus, or when the user presses Escape
 * or something on the page.
 */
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

/** Returns what was kept, but only once. */
export function typedAhead(): string {
  const kept = typed;
  typed = "";
  return kept;
}
