/*
 * Shows a tile for each offered module, and pressing one switches the dashboard to that module.
 * The offered tiles are worked out once, when the view model is created.
 */
import { IconChartPie, IconSend } from "@tabler/icons-react";
import { isModuleAuthorised } from "@/framework/component";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/**
 * `module` is the name for the authorisation check, the target of the switch and the React key.
 * The payments tile skips the check, so it's there even if the other one is filtered out.
 */
const tiles = [
  { module: "payments", texts: nls.payments, Icon: IconSend },
  { module: "personal-finance-management", texts: nls.pfm, Icon: IconChartPie },
];

/** Links to payments and, if the bank offers it, to personal finance management. */
export default screen(
  () => ({ offered: tiles.filter(({ module }) => module === "payments" || isModuleAuthorised(module)) }),
  ({ offered }, dashboard) => (
    <CardGrid>
      {offered.map(({ module, texts, Icon }) => (
        <Card
          key={module}
          title={texts.name}
          description={texts.featureText}
          icon={<Icon aria-label={texts.description} />}
          linkText={nls.moreOptions}
          onClick={() => dashboard.switchModule(module)}
        />
      ))}
    </CardGrid>
  ),
);
