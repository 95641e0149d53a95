import { bundle } from "@/framework/nls";
import { showMessages } from "./messages";
import { baseService } from "./service-base";

const nls = bundle("portal", { missing: "This page can't be reached at present. Please try again later." });

interface Configured {
  configResponseList?: { propertyValue: string }[];
}

const fetchUrl = (property: string): Promise<Configured> =>
  baseService.fetch({ url: "configurations/base/dayoneconfig/properties/{property}", throttle: false }, { property });

/** The address of an outside page, which the bank has configured. Where there is none, the user is told. */
export async function findPortal(property: string): Promise<string | undefined> {
  const { configResponseList } = await fetchUrl(property);
  const address = configResponseList?.[0]?.propertyValue;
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
