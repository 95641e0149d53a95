import { reloadPage } from "@/base-models/page";
import { chosen } from "@/resources/bundle";
import { leaveUnanswered } from "./service/repeat";

const guards = new Set<() => Promise<boolean>>();

/** Has another language, which loads the page anew, wait for a consent: something would be lost with the page. Returns what ends that. */
export function beforeLanguage(mayLeave: () => Promise<boolean>): () => void {
  guards.add(mayLeave);
  return () => void guards.delete(mayLeave);
}

/** Chooses a language for this window and those that are opened later. `mayLeave` consents for a page without a guard of its own. */
export async function changeLocale(code: string, mayLeave = async () => true): Promise<void> {
  for (const consents of guards.size ? guards : [mayLeave]) if (!(await consents())) return;
  for (const place of [sessionStorage, localStorage]) place.setItem(chosen, code);
  reloadPage();
}

/** Leaves nothing of a user in this window but the language. */
export function forgetUser(): void {
  leaveUnanswered();
  const language = sessionStorage.getItem(chosen);
  sessionStorage.clear();
  if (language) sessionStorage.setItem(chosen, language);
}
