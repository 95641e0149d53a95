import { bundle } from "@/resources/bundle";
import { bankProperty } from "./bank-property";
import { isSafeUrl } from "./is-safe-url";
import { showMessages } from "./messages";

export const nls = bundle("portal", { missing: "This page isn't available right now. Please try again later." });

/** Returns the address of an outside page that the bank has configured. If there is none, shows a message and returns undefined. */
export const findPortal = async (property: string): Promise<string | undefined> =>
  pageAddress(await bankProperty("dayoneconfig", property));

/** Returns an address from the bank if it leads to a page. Otherwise shows a message and returns undefined. */
export function pageAddress(address: string | undefined): string | undefined {
  if (address && isSafeUrl(address)) return address;
  showMessages(null, [nls.missing]);
}

export const openWindow = (address: string): void => void window.open(address, "_blank", "noopener");

/** Opens an outside page. Returns false if there is none. */
export async function openPortal(property: string): Promise<boolean> {
  const address = await findPortal(property);
  if (address) openWindow(address);
  return !!address;
}
