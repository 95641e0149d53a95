import { Anchor } from "@mantine/core";
import { format } from "@/framework/base-models/formatters";
import { labelOf } from "@/framework/elements/core/menu/menu-item";
import { bundle } from "@/framework/nls";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";

const nls = bundle("not-available", { text: "{name} is not yet available here. Your branch can help you with it meanwhile." });

const notAvailable = ({ params, dashboard }: ComponentParams<{ name: string }>) => ({
  label: labelOf(params),
  opened() {
    dashboard.headerName = this.label;
  },
});

/** Where the menu names a screen that the bank doesn't offer yet. */
export default screen(notAvailable, ({ label }, dashboard) => (
  <section>
    <p>{format(nls.text, { name: label })}</p>
    <Anchor component="button" type="button" onClick={() => dashboard.switchModule()}>
      {generic.common.backToDashboard}
    </Anchor>
  </section>
));
