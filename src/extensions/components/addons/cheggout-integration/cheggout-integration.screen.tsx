import { reading } from "@/base-models/calls/reading";
import { shellDevice } from "@/base-models/device";
import { QueryParams } from "@/base-models/page";
import { pageAddress } from "@/base-models/portal";
import { baseService } from "@/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { screen } from "@/framework/screen";
import { nls } from "../addons.texts";

const { partners: texts } = nls;

/** Returns the partner's page and the ID by which the partner knows the customer. The ID reveals nothing about the accounts. */
const fetchShop = (): Promise<{ virtualId: string; address: string }> => baseService.fetch({ url: "cheggout/virtualId", version: "cz/v1" });

/** The phone app can't send a form to the browser, so there the ID becomes part of the address. It isn't secret. */
const told = (address: string, fields: { virtualId: string }) => (shellDevice ? QueryParams.add(address, fields) : { address, fields });

export default screen(
  () => ({ shop: reading(fetchShop) }),
  ({ shop }) => (
    <Loaded reading={shop}>
      {({ virtualId, address }) => (
        <PageSection>
          <Rows rows={[{ label: texts.virtualId, value: virtualId }]} />
          <HandOver
            label={texts.redirect}
            property={async () => pageAddress(address) && told(address, { virtualId })}
            texts={{ heading: texts.cheggout, question: texts.redirectionMsg, confirm: texts.confirm, cancel: texts.cancel }}
          />
        </PageSection>
      )}
    </Loaded>
  ),
  { heading: texts.cheggout, reads: "shop" },
);
