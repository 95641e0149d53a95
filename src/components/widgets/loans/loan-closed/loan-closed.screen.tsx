import { IconArchive } from "@tabler/icons-react";
import { fetchLoans } from "@/components/loans/model";
import { Card } from "@/framework/elements/api/card";
import { reading } from "@/framework/elements/api/reading";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/loan-closed";

const { closedLoans: labels } = nls;

const closedLoans = () => ({
  count: reading(async () => (await fetchLoans("CLOSED")).accounts?.length ?? 0),
  opened() {
    this.count.read();
  },
});

/** There is nothing to view while no loan is closed. */
export default screen(closedLoans, ({ count }, dashboard) => (
  <Card
    title={labels.closed_title}
    description={labels.closed_description}
    count={count.value}
    icon={<IconArchive aria-hidden />}
    linkText={count.value ? labels.closed_viewall : undefined}
    onClick={count.value ? () => dashboard.loadComponent("loan-closed-listing") : undefined}
  />
));
