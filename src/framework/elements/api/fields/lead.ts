const focusable = "input:not([type=hidden]), textarea, select, button, [tabindex]";

/** Where those are led who have sent something, should it open again. */
const awaited = new WeakMap<Element, HTMLElement>();

/** Takes the user to a field, unless he is there. What is being sent can't be reached, and may go on all the same: he gets there once it opens. */
export function leadTo(field: HTMLElement): void {
  const sent = field.closest("[data-sent]");
  if (field.contains((sent && awaited.get(sent)) ?? document.activeElement)) return;
  const control = field.matches(focusable) ? field : field.querySelector<HTMLElement>(focusable);
  if (control && sent) awaited.set(sent, control);
  else control?.focus();
}

/** What was sent is open again. Whoever has gone elsewhere meanwhile, such as to the menu's search, isn't called back from there. */
export function leadBack(sent: Element): void {
  const control = awaited.get(sent);
  awaited.delete(sent);
  const page = sent.closest("main, [role=dialog]");
  const { activeElement } = document;
  if (!page || page.contains(activeElement) || activeElement?.contains(page)) control?.focus();
}
