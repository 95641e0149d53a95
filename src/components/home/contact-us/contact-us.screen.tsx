/*
 * Offers two ways to reach the bank, as cards. The help desk card opens an address from the bank's
 * settings, whereas the branch card loads the locator within the dashboard and so needs a click
 * handler.
 */
import { IconHeadset, IconMapPin } from "@tabler/icons-react";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls } from "./texts";

const { labels } = nls.contactUs;

/** Links to the bank's help desk and to its branches. */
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
