import { IconBuildingBank } from "@tabler/icons-react";
import { Card } from "@/framework/elements/api/display/card";
import { registerComponent } from "@/framework/registry";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/link-account";

const accountAggregator = ({ dashboard }: ComponentParams) => {
  registerComponent("aggregate-accounts-list", "account-aggregation");
  return {
    linkAccount() {
      dashboard.loadComponent("aggregate-accounts-list", {}, this);
    },
  };
};

/** The way to the other banks. */
export const entry = (linkText: string) =>
  screen(
    accountAggregator,
    (vm) => (
      <Card
        title={nls.linkAccountHeading}
        description={nls.info}
        icon={<IconBuildingBank aria-hidden />}
        linkText={linkText}
        onClick={() => vm.linkAccount()}
      />
    ),
    { heading: () => nls.title },
  );
