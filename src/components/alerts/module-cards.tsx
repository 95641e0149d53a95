import { useDashboard } from "@/framework/component";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { type ModuleId, modules } from "./modules";

interface Props {
  ids: readonly ModuleId[];
  /** Where they are called otherwise than usual. */
  names?: Record<ModuleId, string>;
  /** The customer's user, where the staff choose. */
  userId?: string;
}

/** A way to the alerts of each module. */
export function ModuleCards({ ids, names, userId }: Props) {
  const dashboard = useDashboard();
  return (
    <CardGrid>
      {ids.map((id) => {
        const module = modules.find((one) => one.id === id);
        return (
          module && (
            <Card
              key={id}
              title={names?.[id] ?? module.label}
              icon={<module.Icon aria-hidden />}
              onClick={() => dashboard.loadComponent("alerts-subscription", { moduleId: id, userId })}
            />
          )
        );
      })}
    </CardGrid>
  );
}
