/**
 * Keeps a secret out of the page's markup, which may be saved, recorded or read by style sheets. React copies what is typed into the
 * `value` attribute. Use this function as the `ref` of a field, or of an element that contains its inputs.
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
