import { askersNow, waiting } from "@/base-models/service/askers";
import { showErrorsWhile } from "@/base-models/service-base";
import { unlessFailed } from "./unless-failed";

/** How long a page waits for a minor read, in ms. A bank that takes longer isn't responding at all. */
export const patience = 15_000;

/**
 * Reads something that the page can do without, such as a rate or a name. Returns `otherwise` if the read fails or takes longer than 15
 * seconds: `unlessLate(() => fetchSegment(code))`. Use `unlessFailed` if the response is needed, however late it comes.
 */
export async function unlessLate<Found, Other = undefined>(
  read: () => Found | Promise<Found>,
  otherwise?: Other,
  wait = patience,
): Promise<Found | Other> {
  const askers = askersNow();
  let isLate = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<Other>((resolve) => {
    timer = setTimeout(() => {
      isLate = true;
      resolve(otherwise as Other);
    }, wait);
  });
  // A failure that comes later is no longer of interest: its message would appear on another page.
  const found = showErrorsWhile(
    () => !isLate && waiting(askers).length > 0,
    () => unlessFailed(read, otherwise),
  );
  return Promise.race([found, late]).finally(() => clearTimeout(timer));
}

/**
 * Reads something for a confirmation, after the bank has carried out the request: `forConfirmation(fetchWallet)`. Returns undefined if the
 * read fails or takes longer than three seconds, as the user is waiting to be told.
 */
export const forConfirmation = <Found>(read: () => Found | Promise<Found>): Promise<Found | undefined> => unlessLate(read, undefined, 3000);
