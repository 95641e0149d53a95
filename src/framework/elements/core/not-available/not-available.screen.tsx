/*
 * Tells the user that a screen can't be opened here, naming it if the menu has a label for it. The
 * `name` parameter is turned into that label, which serves both the text and the heading. From
 * here, the user can go to the dashboard or, if there is a user profile, search the menu.
 */
import { Anchor, Group } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { openMenuSearch } from "@/framework/elements/core/menu/menu-search";
import { type ComponentParams, screen } from "@/framework/screen";
import { bundle } from "@/resources/bundle";
import { nls as generic } from "@/resources/nls/generic";
import { nls as menu } from "@/resources/nls/menu";

const nls = bundle("not-available", {
  heading: "Not Yet Available",
  text: "“{name}” isn't available here yet. In the meantime, your branch can help.",
  unnamed: "This screen isn't available here yet. In the meantime, your branch can help.",
  search: "Search for something else",
});

/**
 * A name that isn't among the menu's groups gives undefined here, in spite of the type;
 * `nls.unnamed` and `nls.heading` then take over.
 */
const labels: Record<string, string> = menu.menu.groups;

const notAvailable = ({ params }: ComponentParams<{ name: string }>) => ({
  label: labels[params.name],
});

/** Takes the place of a screen that the bank doesn't offer yet. */
export default screen(
  notAvailable,
  ({ label }, dashboard) => (
    <section>
      <p>{label ? format(nls.text, { name: label }) : nls.unnamed}</p>
      <Group>
        <Anchor component="button" type="button" onClick={() => dashboard.switchModule()}>
          {generic.common.backToDashboard}
        </Anchor>
        {dashboard.userData.userProfile && (
          <Anchor component="button" type="button" onClick={openMenuSearch}>
            {nls.search}
          </Anchor>
        )}
      </Group>
    </section>
  ),
  { heading: ({ label }) => label ?? nls.heading },
);
