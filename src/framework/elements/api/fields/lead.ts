const focusable = "input:not([type=hidden]), textarea, select, button, [tabindex]";

/** The fields that get the focus once what is being sent can be edited again. */
const awaited = new WeakMap<Element, HTMLElement>();

/**
 * Moves the focus to a field, unless it's there already. A field that is being sent can't get the focus, and the form may still succeed. So
 * the field gets it only once it can be edited again.
 */
export function leadTo(field: HTMLElement): void {
  const sent = field.closest("[data-sent]");
  if (field.contains((sent && awaited.get(sent)) ?? document.activeElement)) return;
  const control = field.matches(focusable) ? field : field.querySelector<HTMLElement>(focusable);
  if (control && sent) awaited.set(sent, control);
  else control?.focus();
}

/**
 * Called when fields that were being sent can be edited again. Moves the focus to the one that waits for it, unless the user has gone
 * elsewhere, such as to the menu's search.
 */
export function leadBack(sent: Element): void {
  const control = awaited.get(sent);
  awaited.delete(sent);
  const page = sent.closest("main, [role=dialog]");
  const { activeElement } = document;
  if (!page || page.contains(activeElement) || activeElement?.contains(page)) control?.focus();
}
