import { reloadPage } from "@/base-models/page";
import { chosen } from "@/resources/bundle";
import { leaveUnanswered } from "./service/repeat";

const guards = new Set<() => Promise<boolean>>();

/**
 * Asks for consent before the language is changed, as the page is then reloaded and something would be lost. Returns a function that ends
 * this.
 */
export function beforeLanguage(mayLeave: () => Promise<boolean>): () => void {
  guards.add(mayLeave);
  return () => void guards.delete(mayLeave);
}

/**
 * Changes the language of this window and of those that are opened later. `mayLeave` asks for consent on pages that haven't called
 * `beforeLanguage`.
 */
export async function changeLocale(code: string, mayLeave = async () => true): Promise<void> {
  for (const consents of guards.size ? guards : [mayLeave]) if (!(await consents())) return;
  for (const place of [sessionStorage, localStorage]) place.setItem(chosen, code);
  reloadPage();
}

/** Removes everything about a user from this window, except for the language. */
export function forgetUser(): void {
  leaveUnanswered();
  const language = sessionStorage.getItem(chosen);
  sessionStorage.clear();
  if (language) sessionStorage.setItem(chosen, language);
}
