import { IconArchive } from "@tabler/icons-react";
import { observable } from "mobx";
import { fetchInactiveAccounts } from "@/components/demand-deposits/inactive-accounts-list/model";
import { Card } from "@/framework/elements/api/card";
import { reading } from "@/framework/elements/api/reading";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/inactive-accounts-card";

const { inactiveAccounts: labels } = nls;

const inactiveAccountsCard = () =>
  observable(
    {
      count: reading(async () => (await fetchInactiveAccounts()).accounts?.length ?? 0),
      opened() {
        this.count.read();
      },
    },
    { count: false },
    { autoBind: true },
  );

/** There is nothing to view while no account is closed. */
export default screen(inactiveAccountsCard, ({ count }, dashboard) => (
  <Card
    title={labels.title}
    description={labels.description}
    count={count.value}
    icon={<IconArchive aria-hidden />}
    linkText={count.value ? labels.linkText : undefined}
    onClick={count.value ? () => dashboard.loadComponent("inactive-accounts-list") : undefined}
  />
));
