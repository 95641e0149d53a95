import { IconArchive } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { type Screen, screen } from "@/framework/screen";
import { Loaded } from "../calls/loaded";
import { canOpen } from "../links/offered";
import { Card } from "./card";
import { PageSection } from "./page-section";

interface Counted {
  title: string;
  description: string;
  linkText: string;
  count: () => Promise<number>;
  /** The name of the screen that lists them. */
  opens: string;
}

/** Creates a widget that counts items such as closed accounts. It leads to their list only if there are any and the user can open it. */
export const countCard = ({ title, description, linkText, count, opens }: Counted): Screen =>
  screen(
    () => ({
      found: reading(count),
    }),
    ({ found }, dashboard) =>
      found.failed ? (
        <PageSection heading={title}>
          <Loaded reading={found}>{() => null}</Loaded>
        </PageSection>
      ) : (
        <Card
          title={title}
          description={description}
          count={found.value}
          icon={<IconArchive aria-hidden />}
          linkText={linkText}
          onClick={found.value && canOpen(opens) ? () => dashboard.loadNamed(opens) : undefined}
        />
      ),
    { reads: "found" },
  );
