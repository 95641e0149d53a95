import { IconBuildingBank } from "@tabler/icons-react";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/link-account";

/** A card that leads to the customer's accounts at other banks. */
export const entry = (linkText: string) =>
  screen(
    () => ({}),
    () => (
      <ScreenCard
        title={nls.linkAccountHeading}
        description={nls.info}
        icon={<IconBuildingBank aria-hidden />}
        linkText={linkText}
        to="aggregate-accounts-list"
      />
    ),
    { heading: () => nls.title },
  );
