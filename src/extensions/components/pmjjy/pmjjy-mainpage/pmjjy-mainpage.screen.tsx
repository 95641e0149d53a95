import type { Posted } from "@/base-models/post-form";
import { baseService } from "@/base-models/service-base";
import { PortalFrame } from "@/framework/elements/api/links/portal-frame";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/menu";

const heading = nls.menu.groups["pmjjy-mainpage"];

/** Returns a call that gets the form for the portal's next step from the bank. The second step requires the customer's second factor. */
const handOver = (url: "pmjjy/userdetails" | "pmjjy/redirect") => async (): Promise<Posted> => {
  const { strXml, webUrl } = await baseService.add<{ strXml: string; webUrl: string }>({ url, version: "cz/v1", readOnly: true });
  return { address: webUrl, fields: { strXml } };
};

const begin = handOver("pmjjy/userdetails");
const next = handOver("pmjjy/redirect");

/** Enrols customers in the government's life insurance, on its own portal. */
export default screen(
  () => ({}),
  () => <PortalFrame label={heading} begin={begin} ready="IFrameReady_pmjjy" next={next} />,
  { heading },
);
