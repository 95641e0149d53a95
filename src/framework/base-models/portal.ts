import { bundle } from "@/framework/nls";
import { showMessages } from "./messages";
import { baseService } from "./service-base";

const nls = bundle("portal", { missing: "This page can't be reached at present. Please try again later." });

interface Configured {
  configResponseList?: { propertyValue: string }[];
}

const fetchUrl = (property: string): Promise<Configured> =>
  baseService.fetch({ url: "configurations/base/dayoneconfig/properties/{property}" }, { property });

/** Opens an outside page whose address the bank has configured. False where there is none; the user is told. */
export async function openPortal(property: string): Promise<boolean> {
  const { configResponseList } = await fetchUrl(property);
  const address = configResponseList?.[0]?.propertyValue;
  const usable = !!address && /^(https?:\/\/|\/(?!\/))/.test(address);
  if (usable) window.open(address, "_blank", "noopener");
  else showMessages(null, [nls.missing]);
  return usable;
}
