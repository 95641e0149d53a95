import { IconHeadset, IconMapPin } from "@tabler/icons-react";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls } from "./texts";

const { labels } = nls.contactUs;

/** How everybody reaches the bank's people. */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <CardGrid>
      <Card title={labels.expert} icon={<IconHeadset aria-hidden />} linkText={bank.helpDesk} href={bank.helpDeskLink} />
      <Card title={labels.locate} icon={<IconMapPin aria-hidden />} onClick={() => dashboard.loadComponent("locator")} />
    </CardGrid>
  ),
  { heading: labels.title },
);
