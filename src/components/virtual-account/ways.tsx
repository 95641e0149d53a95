import { useDashboard } from "@/framework/component";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { canOpen } from "@/framework/elements/api/links/offered";
import type { ScreenName } from "@/framework/screen";

/** Cards that lead to the screens of a topic. Those that the user can't use are omitted. */
export function Ways({ ways }: { ways: readonly { title: string; opens: ScreenName; creates?: boolean }[] }) {
  const dashboard = useDashboard();
  return (
    <CardGrid>
      {ways
        .filter(({ opens, creates }) => canOpen(opens) && !(creates && dashboard.viewsOnly))
        .map(({ title, opens }) => (
          <Card key={opens} title={title} onClick={() => dashboard.loadNamed(opens)} />
        ))}
    </CardGrid>
  );
}
