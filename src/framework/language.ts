import { chosen } from "@/resources/bundle";

/** Chooses a language for as long as the browser's window is open. */
export function changeLocale(code: string): void {
  sessionStorage.setItem(chosen, code);
  location.reload();
}

/** Leaves nothing of a user in this window but the language. */
export function forgetUser(): void {
  const language = sessionStorage.getItem(chosen);
  sessionStorage.clear();
  if (language) sessionStorage.setItem(chosen, language);
}
