import { bundle } from "@/resources/bundle";
import { bankProperty } from "./bank-property";
import { isSafeUrl } from "./is-safe-url";
import { showMessages } from "./messages";

export const nls = bundle("portal", { missing: "This page can't be reached at present. Please try again later." });

/** The address of an outside page, which the bank has configured. Where there is none, the user is told. */
export const findPortal = async (property: string): Promise<string | undefined> =>
  pageAddress(await bankProperty("dayoneconfig", property));

/** What the bank has answered, if it is the address of a page. Else the user is told. */
export function pageAddress(address: string | undefined): string | undefined {
  if (address && isSafeUrl(address)) return address;
  showMessages(null, [nls.missing]);
}

export const openWindow = (address: string): void => void window.open(address, "_blank", "noopener");

/** Opens an outside page. False where there is none. */
export async function openPortal(property: string): Promise<boolean> {
  const address = await findPortal(property);
  if (address) openWindow(address);
  return !!address;
}
