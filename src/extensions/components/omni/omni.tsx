import { bankProperty } from "@/base-models/bank-property";
import type { Posted } from "@/base-models/post-form";
import { baseService } from "@/base-models/service-base";
import { PortalFrame } from "@/framework/elements/api/links/portal-frame";
import { type Screen, screen } from "@/framework/screen";

/** The data that the bank prepares for the partner's portal. Only the portal understands it. */
interface Session {
  faml: object;
}

interface Redirect {
  strUrl: string;
  xmlprepared: { strXml: string };
}

const version = "cz/v1";

/** Creates a screen for a product that the bank sells through its partner's portal, which is embedded in the page. */
export const omniScreen = (heading: string, product: "SSY" | "DEPO"): Screen => {
  let request = "";
  const begin = async (): Promise<Posted> => {
    const [address = "", { faml }] = await Promise.all([
      bankProperty("ExtSystemsConfig", "PERN_CZ_OMNI_URL"),
      baseService.add<Session>({
        url: "omni/createSession",
        query: { extsystemid: "OMNI", idrequest: product },
        version,
        readOnly: true,
      }),
    ]);
    request = JSON.stringify(faml);
    return { address, fields: { request } };
  };
  const next = async ({ msg = "" }: { msg?: string }): Promise<Posted> => {
    const { strUrl, xmlprepared } = await baseService.add<Redirect>({
      url: "easba/redirect",
      query: { encrdata: msg },
      version,
      readOnly: true,
    });
    return { address: strUrl, fields: { request, encrdataRes: xmlprepared.strXml } };
  };
  return screen(
    () => ({}),
    () => <PortalFrame label={heading} begin={begin} ready="IFrameReady_easba" next={next} />,
    { heading },
  );
};
