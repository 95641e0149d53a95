import { chosen } from "@/resources/bundle";

const guards = new Set<() => Promise<boolean>>();

/** Has another language, which loads the page anew, wait for a consent: something would be lost with the page. Returns what ends that. */
export function beforeLanguage(mayLeave: () => Promise<boolean>): () => void {
  guards.add(mayLeave);
  return () => void guards.delete(mayLeave);
}

/** Chooses a language for as long as the browser's window is open. */
export async function changeLocale(code: string): Promise<void> {
  for (const mayLeave of guards) if (!(await mayLeave())) return;
  sessionStorage.setItem(chosen, code);
  location.reload();
}

/** Leaves nothing of a user in this window but the language. */
export function forgetUser(): void {
  const language = sessionStorage.getItem(chosen);
  sessionStorage.clear();
  if (language) sessionStorage.setItem(chosen, language);
}
