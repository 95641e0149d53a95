import { IconArchive } from "@tabler/icons-react";
import { type Screen, screen } from "@/framework/screen";
import { reading } from "../calls/reading";
import { Card } from "./card";

interface Counted {
  title: string;
  description: string;
  linkText: string;
  count: () => Promise<number>;
  /** The component that lists them. */
  opens: string;
}

/** A widget that counts what is closed or put away. It leads there only where there is any. */
export const countCard = ({ title, description, linkText, count, opens }: Counted): Screen =>
  screen(
    () => ({
      found: reading(count),
      opened() {
        this.found.read();
      },
    }),
    ({ found }, dashboard) => (
      <Card
        title={title}
        description={description}
        count={found.value}
        icon={<IconArchive aria-hidden />}
        linkText={found.value ? linkText : undefined}
        onClick={found.value ? () => dashboard.loadNamed(opens) : undefined}
      />
    ),
  );
