import { IconBuildingBank } from "@tabler/icons-react";
import { Card } from "@/framework/elements/api/display/card";
import { isOffered } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/link-account";

/** The way to the other banks. */
export const entry = (linkText: string) =>
  screen(
    () => ({}),
    (_, dashboard) =>
      isOffered("aggregate-accounts-list") && (
        <Card
          title={nls.linkAccountHeading}
          description={nls.info}
          icon={<IconBuildingBank aria-hidden />}
          linkText={linkText}
          onClick={() => dashboard.loadComponent("aggregate-accounts-list")}
        />
      ),
    { heading: () => nls.title },
  );
