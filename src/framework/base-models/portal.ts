import { bundle } from "@/framework/nls";
import { bankProperty } from "./bank-property";
import { showMessages } from "./messages";

const nls = bundle("portal", { missing: "This page can't be reached at present. Please try again later." });

/** The address of an outside page, which the bank has configured. Where there is none, the user is told. */
export async function findPortal(property: string): Promise<string | undefined> {
  const address = await bankProperty("dayoneconfig", property);
  if (address && /^(https?:\/\/|\/(?!\/))/.test(address)) return address;
  showMessages(null, [nls.missing]);
}

export const openWindow = (address: string): void => void window.open(address, "_blank", "noopener");

/** Opens an outside page. False where there is none. */
export async function openPortal(property: string): Promise<boolean> {
  const address = await findPortal(property);
  if (address) openWindow(address);
  return !!address;
}
