/**
 * Keeps what is typed out of the page's markup: React copies it there, and markup is saved, recorded and read by styles. It is the `ref` of a
 * field, or of what holds its inputs.
 */
export function unwritten(field: HTMLElement | null): (() => void) | undefined {
  if (!field) return undefined;
  const clear = () => {
    for (const element of [field, ...field.querySelectorAll("input")]) element.removeAttribute("value");
  };
  const observer = new MutationObserver(clear);
  observer.observe(field, { attributeFilter: ["value"], childList: true, subtree: true });
  clear();
  return () => observer.disconnect();
}
