import { askersNow, waiting } from "@/base-models/service/askers";
import { showErrorsWhile } from "@/base-models/service-base";
import { unlessFailed } from "./unless-failed";

/** How long a page waits for a minor read, in ms. */
export const patience = 3000;

/**
 * Reads something that the page can do without, such as a rate or a name. Returns `otherwise` if the read fails or takes longer than three
 * seconds: `unlessLate(() => fetchSegment(code))`. Use `unlessFailed` if the response is needed, however late it comes.
 */
export async function unlessLate<Found, Other = undefined>(read: () => Found | Promise<Found>, otherwise?: Other): Promise<Found | Other> {
  const askers = askersNow();
  let isLate = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<Other>((resolve) => {
    timer = setTimeout(() => {
      isLate = true;
      resolve(otherwise as Other);
    }, patience);
  });
  // A failure that comes later is no longer of interest: its message would appear on another page.
  const found = showErrorsWhile(
    () => !isLate && waiting(askers).length > 0,
    () => unlessFailed(read, otherwise),
  );
  return Promise.race([found, late]).finally(() => clearTimeout(timer));
}
