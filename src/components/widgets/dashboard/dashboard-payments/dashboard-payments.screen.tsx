import { IconChartPie, IconSend } from "@tabler/icons-react";
import { isModuleAuthorised } from "@/framework/component";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const tiles = [
  { module: "payments", texts: nls.payments, Icon: IconSend },
  { module: "personal-finance-management", texts: nls.pfm, Icon: IconChartPie },
];

/** Ways to the pages about money that goes out. Every customer pays; only some banks have the other one. */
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
